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
    public World World { get; } = world;

    public bool IsPaused { get; private set; }

    /// <summary>How fast the battle goes in the time that it is given.</summary>
    public float Pace { get; set; } = 1;

    public void Start()
    {
        World.Systems.Factory = (type, _) => (EntitySystem)services.Create(type);
        FrameOrder.Fill(World.Systems.Root, settings.IsShown);
    }

    public void Update(float delta) => World.Update(delta * Pace);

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

    /// <summary>Faster time is more steps, not longer ones: the battle goes as it would have gone.</summary>
    private void Update(FrameClock clock)
    {
        const float nothing = 0.0001f;
        for (float left = clock.Delta; left > nothing; left -= FrameClock.StepSeconds)
        {
            battle.Update(Math.Min(left, FrameClock.StepSeconds));
        }
    }
}
