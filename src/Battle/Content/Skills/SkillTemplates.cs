using Brightloom.Engine.Drawing;

namespace Brightloom.Vantra.Battle.Content.Skills;

/// <summary>Makes the templates of all skills from the tables below when they are first needed.</summary>
public sealed class SkillTemplates(IPictures pictures) : ISkillTemplates
{
    private readonly Dictionary<SkillType, SkillTable> tables = SkillBook.All.ToDictionary(table => table.Type);
    private readonly Dictionary<Skill, Template> templates = [];

    public bool Has(SkillType type) => tables.ContainsKey(type);

    public IReadOnlyList<ModifierType> StatsOf(SkillType type) => tables.TryGetValue(type, out SkillTable? table) ? table.Levels[0].Stats : [];

    public Template Get(Skill skill)
    {
        if (!templates.TryGetValue(skill, out Template? template))
        {
            template = tables[skill.Type].Levels[skill.Level - 1].Create(skill.Type, pictures).With(new SkillTag { Skill = skill });
            templates.Add(skill, template);
        }

        return template;
    }
}

/// <summary>Every skill that does something, with all its levels. What isn't in here is not offered.</summary>
public static class SkillBook
{
    public static IReadOnlyList<SkillTable> All { get; } =
    [
        .. Weapons.All,
        .. ThrownSkills.All,
        .. CompanionSkills.All,
        .. BurstingSkills.All,
        .. Passives.All,
    ];
}

/// <summary>A skill with the designs of all its levels.</summary>
public sealed record SkillTable(SkillType Type, IReadOnlyList<SkillDesign> Levels)
{
    /// <summary>Describes the first level in full and each other one by what it changes in the one before.</summary>
    public static SkillTable Of<T>(SkillType type, T first, params Func<T, T>[] changes)
        where T : SkillDesign
    {
        var levels = new List<SkillDesign> { first };
        foreach (Func<T, T> change in changes)
        {
            levels.Add(change((T)levels[^1]));
        }

        return levels.Count == type.MaxLevel
            ? new SkillTable(type, levels)
            : throw new ArgumentException($"{type} has {type.MaxLevel} levels, but {levels.Count} are described.", nameof(changes));
    }
}

/// <summary>What one level of a skill brings into the battle, as the tables of the game's content describe it.</summary>
public abstract record SkillDesign
{
    /// <summary>The hero's values that it sets.</summary>
    public virtual IReadOnlyList<ModifierType> Stats => [];

    public abstract Template Create(SkillType type, IPictures pictures);
}
