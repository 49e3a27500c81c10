/*
 * When a stage ends, OnStageExited exports the damage table and then appends to two
 * semicolon-separated files, one of waves and one of skills. GetCells and GetSkillRows build the
 * rows, Append adds the heading where it is needed, and Write turns each cell into text. Cells
 * meet their columns by position alone, so a column list and its row builder must change together.
 */
using System.Globalization;
using Brightloom.Engine.Resources;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Rules.Statistics;
using Brightloom.Vantra.Battle.Rules.Waves;
using Brightloom.Vantra.Battle.Show.Cards;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Tools.StageDebug;

namespace Brightloom.Vantra.Simulation;

/// <summary>
/// Writes what came of a run into the player's folder: its damage table, and more rows for the tables of waves and of skills
/// that all runs of this night share. The id of the run joins them.
/// </summary>
internal sealed class SimulationExporter(
    SimulationConfig config,
    SimulationFolder numbers,
    SimulationStarter starter,
    UserFolder folder,
    IPlayerDamageExporter damageTable,
    PlayerStartingStats startingStats,
    StageSkillLevelsTimeline skills,
    PlayerDamageProvider dealt,
    DamageToPlayerProvider taken,
    WavesTracker waves) : IStageEndPostProcessor
{
    /// <summary>
    /// A failure isn't thrown on but given to the starter, which closes the program. The exit
    /// handler then finds it closing and leaves the run number as it was.
    /// </summary>
    public Task OnStageExited(StageEndReason reason)
    {
        string run = $"{Guid.NewGuid()}";
        try
        {
            // The run number is still that of the run just played, since only the exit handler
            // raises it, later on.
            damageTable.Export(new ExportArgs(
                config.DamageExportFrequency,
                ActiveFirst: true,
                ShowFullDamage: true,
                PlayerDamageExporterTimestampType.FixedPeriod,
                $"Simulation_{config.BuildNumber}_{numbers.GetRunNumber()}_{run}"));
            // Sorted by number, so that the rows of a run stand in the order of its waves.
            Append("waves", WaveColumns, waves.Waves.OrderBy(wave => wave.Key).Select(wave => GetCells(run, wave.Key, wave.Value)));
            Append("skills", SkillColumns, GetSkillRows(run));
        }
        catch (Exception exception)
        {
            starter.Fail(exception);
        }

        return Task.CompletedTask;
    }

    private static string[] SkillColumns => ["runId", "humanReadableSkillId", "skillId", "skillAmount", "timeGot", "dmgToNext", "wheelOfFortune"];

    private static string[] WaveColumns =>
    [
        "epi_lvl", "epi_ver", "runId", "playerATK", "playerLevelDmg", "lvlOnWaveSpawn", "waveNum", "dmgToWave", "despawnDmgToWave",
        "bossDespawnDmgToWave", "waveDeathTime", "waveSpawned", "waveKilledByPlayer", "waveDespawned", "bossWaveDespawned", "dmgFromWave",
        "dmgToPlayerBySummons", "playerDmgToSummons", "summonsSpawned", "summonWaveDestroyTime",
    ];

    /// <summary>
    /// Each level-up becomes one row, and skillAmount is its place in the run counted from 1: the
    /// third level-up writes 3, whichever skill it raised.
    /// </summary>
    private IEnumerable<object[]> GetSkillRows(string run) => skills.GetDamageOfLevelUps().Select((entry, index) =>
    {
        (SkillType skill, LevelPoint point) = entry.LevelUp;
        return new object[]
        {
            run, $"{skill.Id}-{point.Level}", SkillCodes.Of(skill.Id, point.Level), index + 1, point.Time, entry.DamageToNext, point.FromWheelOfFortune,
        };
    });

    /// <summary>
    /// One row for one wave, though playerATK and playerLevelDmg belong to the whole run and repeat
    /// in each of its rows. A wave without an entry in a damage table gets 0 there. Times lose
    /// their fraction, so 12.9 becomes 12, and -1 stands for a wave or its summons with no destroy
    /// time.
    /// </summary>
    private object[] GetCells(string run, int number, TrackedWave wave) =>
    [
        config.LevelName,
        config.LevelVariant,
        run,
        startingStats.Attack ?? 0,
        dealt.Actual.Total,
        skills.GetOverallExpLevel(wave.SpawnTime),
        number,
        dealt.ByWave.Own.GetValueOrDefault(number),
        wave.Removed.Hp,
        wave.RemovedForBoss.Hp,
        (int)(wave.Own.DestroyTime ?? -1),
        wave.Own.Spawned,
        wave.Killed,
        wave.Removed.Count,
        wave.RemovedForBoss.Count,
        taken.ByWave.Own.GetValueOrDefault(number),
        taken.ByWave.Summons.GetValueOrDefault(number),
        dealt.ByWave.Summons.GetValueOrDefault(number),
        wave.Summons.Spawned,
        (int)(wave.Summons.DestroyTime ?? -1),
    ];

    /// <summary>In one go, so that no run is there in part. An empty line ends each run.</summary>
    private void Append(string name, string[] columns, IEnumerable<object[]> rows)
    {
        string path = folder.PathOf($"cumulative_{name}_{config.LevelName}_{config.LevelVariant}.csv");
        // Only a new file gets the heading. One that already exists keeps its old heading, even if
        // the columns here have changed since.
        IEnumerable<object[]> all = File.Exists(path) ? rows : rows.Prepend(columns);
        // The spread builds every line before the file is opened, so an exception in a row builder
        // leaves the file untouched. Each cell, the last one too, is followed by a semicolon:
        // "a;1;".
        File.AppendAllLines(path, [.. all.Select(row => string.Concat(row.Select(cell => Write(cell) + ";"))), ""]);
    }

    /// <summary>
    /// Floats are cut to seven significant digits, so 1234567.875 is written as 1234568. The
    /// invariant culture keeps the decimal point the same on every machine.
    /// </summary>
    private static string Write(object cell) => cell is float number
        ? number.ToString("G7", CultureInfo.InvariantCulture)
        : string.Create(CultureInfo.InvariantCulture, $"{cell}");
}
