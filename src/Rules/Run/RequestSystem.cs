namespace Brightloom.Vantra.Battle.Rules.Run;

/// <summary>
/// Work done on request: it runs once, at its place in the frame, also while the game is paused. If what it needs
/// doesn't exist yet, it waits.
/// </summary>
public abstract class OneShotSystem : EntitySystem
{
    protected OneShotSystem(World world, Query? needed = null)
        : base(world, needed: needed) => Enabled = false;

    /// <summary>Several calls before the run give one run.</summary>
    public void Activate()
    {
        if (Group is null)
        {
            throw new InvalidOperationException($"{this} has no place in the frame and would never run. Add it to FrameOrder.");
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

/// <summary>A one-shot system that is told what to do. All requests made since its last run count, in their order.</summary>
public abstract class RequestSystem<T>(World world, Query? needed = null) : OneShotSystem(world, needed)
{
    private readonly Queue<T> requests = [];

    public void Request(T request)
    {
        requests.Enqueue(request);
        Activate();
    }

    protected abstract void Fulfil(in T request);

    protected sealed override void Run()
    {
        // Requests made by these belong to the next frame, so that a frame always ends.
        int left = requests.Count;
        try
        {
            for (; left > 0; left--)
            {
                Fulfil(requests.Dequeue());
            }
        }
        finally
        {
            // One that failed doesn't take the others with it.
            Enabled = requests.Count > 0;
        }
    }
}
