using Brightloom.Engine.Frame;

namespace Brightloom.Engine.Tasks;

/// <summary>
/// What game code awaits: frames, seconds of the game, conditions. For everything else plain tasks serve:
/// <see cref="TaskCompletionSource"/> for an answer, <see cref="Task.WhenAny(Task[])"/> and
/// <see cref="Task.WhenAll(Task[])"/> for several, <see cref="Task.WaitAsync(CancellationToken)"/> to tie a task to a lifetime.
/// </summary>
/// <remarks>
/// A wait belongs to a lifetime, such as <see cref="Scenes.SceneObject.Lifetime"/> of a scene, an object or a window, and
/// is cancelled with it; one without belongs to the application. <see cref="TaskExtensions.Forget"/> takes the
/// cancellation as a quiet end; <see cref="TaskExtensions.OrEnd"/> lets the code run on.
/// </remarks>
public sealed class Waits
{
    // Sums of sixtieths are a hair off; a wait of half a second must still take 30 steps.
    private const double Tolerance = 0.00001;
    private readonly FrameClock clock;
    private readonly WaitList ordinary = new();
    private readonly WaitList endOfFrame = new();

    internal Waits(FrameClock clock) => this.clock = clock;

    public Task NextFrame(CancellationToken lifetime = default) => Frames(1, lifetime);

    public Task Frames(int count, CancellationToken lifetime = default)
    {
        long end = clock.Step + count;
        return Begin(() => clock.Step >= end, lifetime);
    }

    /// <summary>Seconds of game time, which follows the time scale. None or less are over at once.</summary>
    public Task Seconds(double seconds, CancellationToken lifetime = default)
    {
        double end = clock.Now + seconds - Tolerance;
        return Begin(() => !(seconds > 0) || clock.Now >= end, lifetime);
    }

    /// <summary>Seconds that pass at any time scale.</summary>
    public Task UnscaledSeconds(double seconds, CancellationToken lifetime = default)
    {
        double end = clock.UnscaledNow + seconds - Tolerance;
        return Begin(() => !(seconds > 0) || clock.UnscaledNow >= end, lifetime);
    }

    /// <summary>Until a condition holds, tested now and then once a frame.</summary>
    public Task Until(Func<bool> condition, CancellationToken lifetime = default)
    {
        long tested = -1;
        return Begin(
            () =>
            {
                if (tested == clock.Step)
                {
                    return false;
                }

                tested = clock.Step;
                return condition();
            },
            lifetime);
    }

    /// <summary>Until all updates of this frame are done and only the picture is left.</summary>
    public Task EndOfFrame(CancellationToken lifetime = default) => endOfFrame.Add(New(() => true, lifetime));

    internal void Continue() => ordinary.Continue();

    internal void ContinueAtEndOfFrame() => endOfFrame.Continue();

    private Task Begin(Func<bool> isOver, CancellationToken lifetime)
    {
        Wait wait = New(isOver, lifetime);
        wait.TryEnd();
        return ordinary.Add(wait);
    }

    private static Wait New(Func<bool> isOver, CancellationToken lifetime) => SynchronizationContext.Current is not null
        ? new Wait(isOver, lifetime)
        : throw new InvalidOperationException(
            "Frames can only be awaited on the main thread. Don't await them after ConfigureAwait(false) or in Task.Run, "
            + "and call GameLoop.UseThisThread before the game starts.");
}
