using Keystave.Configuration;
using Keystave.Injection;

namespace Brightloom.Vantra.Battle.Rules.Episodes;

/// <summary>The timeline of a run: who starts when and who stops when. <see cref="IGameStageDirector"/> tells it the time.</summary>
public interface IWavesHandler
{
    /// <summary>When the entry starts that ends last; the night is won four seconds later.</summary>
    float Last { get; }

    /// <summary>Makes the timeline from the tables of the stage.</summary>
    void Setup(StageData stage);

    /// <summary>Starts all entries that are due by now.</summary>
    void TryStartWave(float time);

    void TryStopWave(float time);

    /// <summary>Stops everything and goes on from another time. What should have started by then doesn't start any more.</summary>
    void Rewind(float time);

    /// <summary>All entries in the order in which they start.</summary>
    IReadOnlyList<Wave> GetAllClips();
}

/// <summary>Changes a timeline while it is being made.</summary>
public interface IAdditionalWaveProvider
{
    /// <param name="currentWaves">The timeline so far, from which it may take entries away.</param>
    /// <returns>What comes in addition.</returns>
    IEnumerable<Wave> GetWaves(IStageCompoundConfig config, List<Wave> currentWaves);
}

/// <summary>Those who change the timeline of the next run.</summary>
public sealed class AdditionalWaveRegistry
{
    private readonly List<IAdditionalWaveProvider> providers = [];

    public IReadOnlyList<IAdditionalWaveProvider> Providers => providers;

    public void Register(IAdditionalWaveProvider provider) => providers.Add(provider);
}

/// <inheritdoc cref="IWavesHandler"/>
public sealed class WavesHandler(
    IMultiConfig<IStageCompoundConfig> configs,
    Container services,
    OverallMaxCreepsProvider limit,
    StageDifficulty difficulty,
    ISpawnDropService experience,
    ISummonOverridesRegistry summons,
    IBoxSpawner boxes,
    AdditionalWaveRegistry additional) : IWavesHandler
{
    private const float SecondsToVictory = 4;

    private Wave[] byStart = [];
    private Wave[] byEnd = [];
    private int started;
    private int stopped;

    public float Last { get; private set; }

    public void Setup(StageData stage)
    {
        IStageCompoundConfig tables = configs.GetByIdAndVariant(stage.Id, stage.Variant)
            ?? throw new ArgumentException($"There are no tables for {stage.Id}. Put them into the file Configs/ep_{stage.Id.ToTableName()}.csv");
        (WaveRecord Row, WaveParameters Wave)[] enemies = [.. tables.StageConfig.Values.Select((row, i) => (row, row.ToParameters(i + 1)))];
        limit.Setup(tables.CreepsOverallConfig.Steps);
        difficulty.Setup(stage.Id);
        experience.Setup(enemies.Select(enemy => enemy.Wave.ExpInfos!));
        experience.SetupForSummons(tables.SummonConfig.ProvideDrop());
        summons.Register(tables.SummonConfig.ProvideOverrides());

        // Boxes that could only disappoint don't come.
        (DropWaveConfig.Record Row, WaveParameters Wave)[] drops =
        [
            .. tables.DropWaveConfig.Values
                .Select((row, i) => (Row: row, Wave: row.ToParameters(enemies.Length + i + 1)))
                .Where(drop => boxes.RegisterDropWave(drop.Wave.Id, drop.Row.BoxDropWeights)),
        ];

        List<Wave> timeline =
        [
            .. enemies.Select(enemy => new Wave(enemy.Row.Start, enemy.Row.End, Play(enemy.Row, enemy.Wave, tables), enemy.Row)),
            .. Accompany(enemies, row => tables.BoundariesWavesConfig.Create(row, row.BoundaryId)),
            .. Accompany(enemies, row => tables.AnnouncementWavesConfig.Create(row, row.AnnounceId)),
            .. Accompany(enemies, row => tables.CameraWavesConfig.Create(row, row.CameraId)),
            .. drops.Select(drop => new Wave(drop.Row.StartWave, drop.Row.EndWave, new WaveBehaviour(tables, drop.Wave))),
        ];
        Last = timeline.OrderBy(entry => entry.End).Last().Start;
        timeline.Add(new Wave(Last + SecondsToVictory, Last + SecondsToVictory + 1, new CompleteStagePlayable()));
        foreach (IAdditionalWaveProvider provider in additional.Providers)
        {
            timeline.AddRange([.. provider.GetWaves(tables, timeline)]);
        }

        timeline.ForEach(entry => services.Inject(entry.Playable));
        byStart = [.. timeline.OrderBy(entry => entry.Start)];
        byEnd = [.. byStart.OrderBy(entry => entry.End)];
        started = 0;
        stopped = 0;
    }
    public void TryStartWave(float time)
    {
        while (started < byStart.Length && byStart[started].Start <= time)
        {
            Wave due = byStart[started++];
            Try(due.Playable.Start, "start", due);
        }
    }

    public void TryStopWave(float time)
    {
        while (stopped < byEnd.Length && byEnd[stopped].End <= time)
        {
            Wave due = byEnd[stopped++];
            Try(due.Playable.Stop, "stop", due);
        }
    }

    public void Rewind(float time)
    {
        foreach (Wave entry in byStart)
        {
            Try(entry.Playable.Stop, "stop", entry);
        }

        started = byStart.Count(entry => entry.Start <= time);
        stopped = byEnd.Count(entry => entry.End <= time);
    }

    public IReadOnlyList<Wave> GetAllClips() => byStart;

    private static BasePlayable Play(WaveRecord row, WaveParameters wave, IStageCompoundConfig tables) =>
        row.IsBoss ? new BossWaveBehaviour(tables, wave) : new WaveBehaviour(tables, wave);

    private static IEnumerable<Wave> Accompany(IEnumerable<(WaveRecord Row, WaveParameters Wave)> enemies, Func<WaveRecord, Wave?> create) =>
        enemies.Select(enemy => create(enemy.Row)).OfType<Wave>();

    /// <summary>A wave that fails is missing; the night goes on with the others.</summary>
    private static void Try(Action action, string name, Wave entry)
    {
        try
        {
            action();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"The timeline couldn't {name} {entry}");
        }
    }
}
