using Brightloom.Framework;
using Brightloom.Framework.Localization;

namespace Brightloom.Vantra.Battle.Show.Cards;

/// <summary>How the player reads of skills. A new one needs a name, a description for every level and a picture.</summary>
public static class SkillTexts
{
    public static string Name(this SkillType type) => Localize.Key(NameKey(type));

    /// <summary>What it does at its first level, and at each other what becomes better.</summary>
    /// <param name="amount">What is in a booster.</param>
    public static string Description(this Skill skill, int amount) => Localize.Key(DescriptionKey(skill), amount);

    /// <summary>The name of its picture.</summary>
    public static string Icon(this SkillType type) => "Skills/" + type.Id;

    /// <summary>The palette's grade that frames it.</summary>
    public static int Grade(this SkillType type) => type.IsEvolution ? 4 : type.IsActive ? 2 : type.IsPassive ? 1 : 0;

    public static string NameKey(SkillType type) => $"skill.{type.Id}.name";

    public static string DescriptionKey(Skill skill) => $"skill.{skill.Type.Id}.desc.{skill.Level}";
}

[ConsoleCommand("skills", "show")]
public sealed class ShowSkillsCommand : ConsoleCommand
{
    public override string Help => "show all skills ids, but not blacklisted!";

    public override void Execute(IReadOnlyList<string> args, IConsoleOutput output)
    {
        foreach (SkillType type in SkillTypes.All)
        {
            output.Write($"Name = <color=red>{type.Name()}</color> id = <color=green>{type.Id}</color>");
        }
    }
}
