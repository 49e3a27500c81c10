using Keystave.Injection;

namespace Brightloom.Vantra.Battle.Rules.Episodes;

/// <summary>A wave of enemies or boxes: its spawner works from its start to its end.</summary>
public class WaveBehaviour(IStageCompoundConfig tables, WaveParameters parameters) : BasePlayable
{
    public WaveParameters WaveParameters { get; } = parameters;

    /// <summary>Takes the place of the zones that the tables name.</summary>
    public SpawnZonesOptions? PresetSpawnZone { get; init; }

    [Inject]
    protected World World { get; private set; } = null!;

    [Inject]
    private ICreepsConfig Creeps { get; set; } = null!;

    [Inject]
    private IWaveEventsRegister Events { get; set; } = null!;

    public override void Start()
    {
        Spawn();
        Events.RegisterWaveStarted(WaveParameters);
    }

    public override void Stop() =>
        World.Systems.Get<CompleteWaveSystem>().Request(new CompletedWave(WaveParameters.Id, WaveParameters.DespawnPeriod));

    public override string ToString() => $"wave {WaveParameters.Number} of {WaveParameters.SpawnableId}";

    protected virtual void Spawn() => Spawn(WaveParameters.SpawnableId);

    /// <param name="delay">Seconds until the first of them comes.</param>
    protected void Spawn(string spawnableId, float delay = 0) => World.Systems.Get<InstantiateSpawnerSystem>().Request(new InstantiateArgs
    {
        Id = WaveParameters.Id,
        Delay = delay,
        Properties = new SpawnableProperties(
            spawnableId,
            WaveParameters.Number,
            WaveParameters.Overrides,
            Creeps.GetBoundsFor(spawnableId),
            Creeps.IgnoresGrid(spawnableId),
            WaveParameters.OccupySpawnPoint,
            WaveParameters.Lifetime,
            WaveParameters.CheckOverall),
        Options = WaveParameters.SpawnFrequencyOptions,
        SpawnZonesOptions = PresetSpawnZone ?? tables.ProvideSpawnZoneOptions(WaveParameters.SpawnId),
        SpawnDistributionOptions = tables.ProvideDistributionOptions(WaveParameters.DistributionId),
        CreepsAmount = WaveParameters.ExpInfos?.CreepsTotalCount ?? 0,
        Respawn = tables.RespawnConfig.Provide(WaveParameters.RespawnId),
    });
}

/// <summary>Tells which waves start, to those who count them.</summary>
public interface IWaveEventsEmitter
{
    event Action<WaveParameters>? WaveStarted;
}

/// <summary>For the waves alone; others listen to <see cref="IWaveEventsEmitter"/>.</summary>
public interface IWaveEventsRegister
{
    void RegisterWaveStarted(WaveParameters parameters);
}

public sealed class WaveEventsEmitter : IWaveEventsEmitter, IWaveEventsRegister
{
    public event Action<WaveParameters>? WaveStarted;

    public void RegisterWaveStarted(WaveParameters parameters) => WaveStarted.Raise(parameters);
}
