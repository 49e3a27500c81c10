/*
 * Prints one console line for each type in SkillTypes.All, its localized name in red and its id in
 * green; the arguments play no part.
 */
using Brightloom.Framework.Console;

namespace Brightloom.Vantra.Battle.Show.Cards;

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
