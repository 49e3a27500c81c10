using Keystave.Injection;

namespace Brightloom.Vantra.Battle.Rules.Run;

/// <summary>
/// One battle: a world of its own with all systems in the order of <see cref="FrameOrder"/>. It lives as long as the
/// services of its stage, so that the next battle finds nothing of this one.
/// </summary>
public sealed class BattleRun(World world, BattleSettings settings, Container services)
{
    private readonly List<EntitySystem> paused = [];

    public World World { get; } = world;

    public bool IsPaused { get; private set; }

    public void Start()
    {
        World.Systems.Factory = (type, _) => (EntitySystem)services.Create(type);
        FrameOrder.Fill(World.Systems.Root, settings.IsShown);
    }

    public void Update(float delta) => World.Update(delta);

    /// <summary>
    /// Stops the rules. What is done on request goes on: a skill that is chosen during the pause appears at once.
    /// </summary>
    public void Pause()
    {
        if (IsPaused)
        {
            return;
        }

        IsPaused = true;
        foreach (EntitySystem system in World.Systems.Root.Members)
        {
            if (system.Enabled && system is not (OneShotSystem or PlaybackPoint or TransformSystem))
            {
                system.Enabled = false;
                paused.Add(system);
            }
        }
    }

    /// <summary>Starts again exactly what the pause stopped.</summary>
    public void Resume()
    {
        IsPaused = false;
        paused.ForEach(static system => system.Enabled = true);
        paused.Clear();
    }
}

/// <summary>How a battle is run.</summary>
/// <param name="Seed">Battles with the same seed and the same input are the same; none gives each its own.</param>
/// <param name="IsShown">Off: nobody looks, and the systems that only draw and sound are left out.</param>
public sealed record BattleSettings(uint? Seed = null, bool IsShown = true);
