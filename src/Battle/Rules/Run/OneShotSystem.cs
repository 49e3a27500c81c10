namespace Brightloom.Vantra.Battle.Rules.Run;

/// <summary>
/// Work done on request: it runs once, at its place in the frame, also while the game is paused. If what it requires
/// doesn't exist yet, it waits.
/// </summary>
public abstract class OneShotSystem : EntitySystem
{
    protected OneShotSystem(World world)
        : base(world) => Enabled = false;

    /// <summary>Several calls before the run give one run.</summary>
    public void Activate()
    {
        if (Group is null)
        {
            throw new InvalidOperationException($"{this} has no place in the frame and would never run. Add it to {nameof(FrameOrder)}.");
        }

        Enabled = true;
    }

    protected abstract void Run();

    protected sealed override void OnUpdate()
    {
        Enabled = false;
        Run();
    }
}
