using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Keystave.Injection;

namespace Brightloom.Vantra.Battle;

/// <summary>
/// One battle: a world of its own with all systems in the order of <see cref="FrameOrder"/>. It lives as long as the
/// services of its stage, so that the next battle finds nothing of this one.
/// </summary>
public sealed class BattleRun(World world, BattleSettings settings, Container services)
{
    private float timeLeft;

    public World World { get; } = world;

    public bool IsPaused { get; private set; }

    /// <summary>How fast the battle goes in the time that it is given.</summary>
    public float Pace { get; set; } = 1;

    public void Start()
    {
        World.Systems.Factory = (type, _) => (EntitySystem)services.Create(type);
        FrameOrder.Fill(World.Systems.Root, settings.IsShown);
    }

    /// <summary>
    /// The rules know only whole steps: fast time takes more of them, slow time holds some back. So the battle goes the same
    /// way at any pace.
    /// </summary>
    public void Update(float delta)
    {
        const float nothing = 0.0001f;
        timeLeft += delta;
        while (timeLeft > TimeOfStep() - nothing)
        {
            timeLeft -= TimeOfStep();
            World.Update(FrameClock.StepSeconds);
        }

        // What is asked for during a pause happens at once, however slow the battle was.
        float TimeOfStep() => FrameClock.StepSeconds / (IsPaused ? 1 : Pace);
    }

    /// <summary>What is done on request goes on: a skill that is chosen during the pause appears at once.</summary>
    public void Pause() => SetPaused(true);

    public void Resume() => SetPaused(false);

    private void SetPaused(bool isPaused)
    {
        IsPaused = isPaused;
        foreach (PausedSystems group in World.Systems.All<PausedSystems>())
        {
            group.Enabled = !isPaused;
        }
    }
}

/// <summary>Lets a battle run with the game for as long as this is active.</summary>
public sealed class BattleUpdater(GameLoop loop, BattleRun battle) : Component
{
    protected override void OnEnabled() => loop.Simulating += Update;

    protected override void OnDisabled() => loop.Simulating -= Update;

    private void Update(FrameClock clock) => battle.Update(clock.Delta);
}
