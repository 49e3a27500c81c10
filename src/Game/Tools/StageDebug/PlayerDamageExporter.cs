/*
 * Turns the damage statistics of a run into a semicolon-separated table, one row per moment and a
 * group of columns per skill. Export settles the end time and the learned skills, writes the
 * starting stats and the header, adds a row for each time from GetTimes and saves the file.
 * HeaderOf and AddRow walk the same array of skills with the same flag, and the table is right
 * only while both keep the same order of cells.
 */
using System.Globalization;
using System.Text;
using Brightloom.Engine.Resources;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Rules.Episodes;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Rules.Statistics;
using Brightloom.Vantra.Battle.Stage;

namespace Brightloom.Vantra.Tools.StageDebug;

/// <summary>What the damage table of a run shows.</summary>
/// <param name="Frequency">Seconds between two rows; 0 for no rows.</param>
/// <param name="ActiveFirst">Active skills stand before the others.</param>
/// <param name="ShowFullDamage">With what the hits were worth before any defence.</param>
/// <param name="AdditiveFileName">Follows the name of the night.</param>
public readonly record struct ExportArgs(
    float Frequency, bool ActiveFirst, bool ShowFullDamage, PlayerDamageExporterTimestampType TimestampType, string AdditiveFileName = "");

public enum PlayerDamageExporterTimestampType
{
    /// <summary>
    /// The period is ExportArgs.Frequency, which is read for this kind of rows alone.
    /// </summary>
    FixedPeriod,

    /// <summary>A row at each moment in which the hero has learned something.</summary>
    SkillActivation,
}

public interface IPlayerDamageExporter
{
    void Export(ExportArgs args);
}

/// <summary>Writes into the player's folder what each skill has dealt in this run, as a table for any spreadsheet.</summary>
internal sealed class CsvPlayerDamageExporter(
    PlayerDamageProvider damage,
    StageSkillLevelsTimeline skills,
    IGameStageDirector director,
    PlayerStartingStats startingStats,
    IStageSelector stages,
    UserFolder folder) : IPlayerDamageExporter
{
    public void Export(ExportArgs args)
    {
        // A time of 0 stands for the whole night, so its full duration is taken instead.
        float end = director.Time == 0 ? director.Duration : director.Time;
        // False sorts before true, so active skills come first when ActiveFirst is set. Otherwise
        // all keys are equal, and the stable sort keeps the order the timeline gave.
        SkillType[] learned = [.. skills.GetAllActivatedSkills(end).OrderBy(skill => args.ActiveFirst && !skill.IsActive)];
        var table = new StringBuilder();
        table.Append(CultureInfo.InvariantCulture, $"ATK;{startingStats.Attack};HP;{startingStats.Hp}").AppendLine();
        table.AppendJoin("", HeaderOf(learned, args.ShowFullDamage)).AppendLine();
        foreach (float time in GetTimes(args, end))
        {
            AddRow(table, time, learned, args.ShowFullDamage);
        }

        // A stage must be selected, as its id names the file. A file of the same name is
        // overwritten.
        File.WriteAllText(folder.PathOf(stages.Stage!.Id + args.AdditiveFileName + ".csv"), table.ToString());
        // Looks for damage whose source has no skill column, which would otherwise go unnoticed.
        // Bombs have the last column, and gear is let through without one. The file is already
        // written, so a stranger is only logged.
        string[] strangers = [.. damage.Actual.Sources.Except(learned.Select(skill => skill.Id)).Except([DropTemplates.BombSource, GearTemplates.Source])];
        if (strangers.Length > 0)
        {
            Log.Error($"Mismatches in ids: {string.Join(", ", strangers)}. Check correspondent damage source ids");
        }
    }

    /// <summary>
    /// Each piece ends its own cells with a semicolon, so pieces can be left out freely. With full
    /// damage, an active skill has four cells and a passive one just its level; one of each makes 4
    /// + 4 + 1 + 1 = 10 cells with the opening ones and the bomb.
    /// </summary>
    private static IEnumerable<string> HeaderOf(IEnumerable<SkillType> learned, bool showFull)
    {
        string full = showFull ? "Full DMG;" : "";
        yield return "Time;Player Lvl;Actual DMG Sum;";
        yield return showFull ? "Full DMG Sum;" : "";
        foreach (SkillType skill in learned)
        {
            yield return skill.IsActive ? $"{skill.Id} Actual DMG;{full}Actual/ActualSum %;lvl;" : $"{skill.Id} lvl; ";
        }

        yield return "DropBomb;";
    }

    /// <summary>
    /// Fixed rows start at 0, and the last is cut to the end: 100 seconds at a frequency of 30 give
    /// 3 + 2 = 5 rows, at 0, 30, 60, 90 and 100. A frequency of 0 or less leaves only the header.
    /// For skill activation the level-ups are sorted by time and the end is added.
    /// </summary>
    private IEnumerable<float> GetTimes(ExportArgs args, float end) => args.TimestampType switch
    {
        PlayerDamageExporterTimestampType.FixedPeriod => args.Frequency > 0
            ? Enumerable.Range(0, (int)(end / args.Frequency) + 2).Select(row => Math.Min(row * args.Frequency, end))
            : [],
        PlayerDamageExporterTimestampType.SkillActivation => skills.LevelUps.Select(levelUp => levelUp.Point.Time).Order().Append(end),
        _ => throw new ArgumentOutOfRangeException(nameof(args), args.TimestampType, "There are no such rows."),
    };

    private void AddRow(StringBuilder table, float time, SkillType[] learned, bool showFull)
    {
        // The invariant culture keeps the decimal point the same on any machine.
        CultureInfo plain = CultureInfo.InvariantCulture;
        table.Append(plain, $"{time:F1};{skills.GetOverallExpLevel(time)};{damage.Actual.GetFromStart(time)};");
        if (showFull)
        {
            table.Append(plain, $"{damage.Full.GetFromStart(time)};");
        }

        foreach (SkillType skill in learned)
        {
            if (skill.IsActive)
            {
                table.Append(plain, $"{damage.Actual.GetFromStart(time, skill.Id)};");
                if (showFull)
                {
                    table.Append(plain, $"{damage.Full.GetFromStart(time, skill.Id)};");
                }

                // The share is a fraction, so 0.25 is written as 25.0.
                table.Append(plain, $"{100 * damage.Actual.GetShare(time, skill.Id):F1};");
            }

            // Outside the check for active skills, because passive ones have this cell too.
            table.Append(plain, $"{skills.GetSkillLevel(time, skill)};");
        }

        table.Append(plain, $"{damage.Actual.GetFromStart(time, DropTemplates.BombSource)};").AppendLine();
    }
}
