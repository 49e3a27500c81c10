using Keystave.Injection;

namespace Brightloom.Vantra.Battle.Rules.Episodes;

/// <summary>A boss: a mark on the ground, then himself. The timeline stands still until the fight is over.</summary>
public sealed class BossWaveBehaviour(IStageCompoundConfig tables, WaveParameters parameters) : WaveBehaviour(tables, parameters)
{
    /// <summary>What shows where the boss will appear.</summary>
    public const string Marker = "BossMarker";

    public const float SecondsToBoss = 2;

    [Inject]
    private IGameStageDirector Director { get; set; } = null!;

    [Inject]
    private IBossFightEventEmitter Fights { get; set; } = null!;

    [Inject]
    private BossInfoProvider Bosses { get; set; } = null!;

    [Inject]
    private IReadOnlyList<ISpawnables> Spawnables { get; set; } = [];

    public override void Start()
    {
        // Fails before the timeline stops: for somebody who can't come, it would never go on.
        Spawnables.Get(WaveParameters.SpawnableId);
        base.Start();
        Director.Pause();
        Director.Suspend(true);
        Fights.OnFightEnded += GoOn;
        Bosses.RegisterBoss(WaveParameters.SpawnableId);
        World.Systems.Get<PrepareBossWaveSystem>().Activate();
    }

    protected override void Spawn()
    {
        Spawn(Marker);
        Spawn(WaveParameters.SpawnableId, SecondsToBoss);
    }

    private void GoOn()
    {
        Fights.OnFightEnded -= GoOn;
        Director.Suspend(false);
        Director.Resume();
    }
}
