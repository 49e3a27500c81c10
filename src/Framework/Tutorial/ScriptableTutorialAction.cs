using Keystave.Scenes;

namespace Brightloom.Framework.Tutorial;

/// <summary>
/// One thing that a step does or waits for. Injected members are there from <see cref="OnStepStart"/> on. To wait for
/// something, subscribe in <see cref="OnStepStart"/>, give <see cref="Released"/> as the work, and call
/// <see cref="Release"/> when it has happened.
/// </summary>
public abstract class ScriptableTutorialAction
{
    private TaskCompletionSource released = new();
    private bool hasBegun;

    /// <summary>Over with <see cref="Release"/>, also when that comes first. Canceled when the action ends without it.</summary>
    protected Task Released => released.Task;

    internal virtual void Begin(SceneContexts services)
    {
        released = new TaskCompletionSource();
        services.Newest!.Inject(this);
        hasBegun = true;
        OnStepStart();
    }

    internal Task Execute() => ExecuteInternal();

    /// <summary>Whatever it still waits for doesn't matter any more. Once it has ended, nothing happens.</summary>
    internal void End()
    {
        if (hasBegun)
        {
            hasBegun = false;
            Safely.Run(OnStepEnd, $"The end of {GetType().Name}");
            released.TrySetCanceled();
        }
    }

    internal void Abandon() => Safely.Run(OnCanceled, $"Cleaning up after {GetType().Name}");

    protected void Release() => released.TrySetResult();

    /// <summary>The step begins; none of its actions runs yet.</summary>
    protected virtual void OnStepStart()
    {
    }

    /// <summary>Its work. The step goes on when it is done.</summary>
    protected virtual Task ExecuteInternal() => Task.CompletedTask;

    /// <summary>The step is over, however it ended: the time to undo what <see cref="OnStepStart"/> did.</summary>
    protected virtual void OnStepEnd()
    {
    }

    /// <summary>The tutorial was broken off, now or in a later step: what was left open for those steps must go.</summary>
    protected virtual void OnCanceled()
    {
    }
}
