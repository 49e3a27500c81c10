using System.Globalization;
using Brightloom.Bench.Harness;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Tools.Screens.Balance;

namespace Brightloom.Bench;

/// <summary>The damage of every skill at every level, and whether they go together; then what equipment does to a night. The screen named balance shows it as a chart.</summary>
internal static class SkillsBench
{
    public static void Run(BenchTable table)
    {
        var balance = new BalanceTable();
        balance.MeasureAll();

        foreach (Skill skill in balance.Skills)
        {
            string damages = string.Join(' ', balance.DamageOf(skill).Select(damage => damage.ToString("0", CultureInfo.InvariantCulture).PadLeft(6)));
            table.Note(skill.ToString(), $"{balance.WorthOf(skill).ToString("0", CultureInfo.InvariantCulture),6} {damages}");
        }

        foreach (string problem in balance.FindProblems())
        {
            table.Note(problem, "!");
        }

        table.Value("rules that don't hold", balance.FindProblems().Count(), "", goal: 0);
        EquipmentBench.Run(table);
    }
}
