using System.Runtime.CompilerServices;

namespace Brightloom.Engine.Motion;

/// <summary>
/// A motion that is under way. Say how it goes right after starting it:
/// <c>card.MoveTo(place).For(0.3f).Ease(Ease.OutBack).After(0.1f)</c>. It ends by itself, when another one takes over the
/// same property, and quietly with its object. Everything on it does nothing once it has ended.
/// </summary>
public readonly struct Tween
{
    /// <summary>How long a motion takes when nothing is said.</summary>
    public const float UsualSeconds = 0.25f;

    private readonly RunningTween? running;
    private readonly int use;

    internal Tween(RunningTween running)
    {
        this.running = running;
        use = running.Use;
    }

    public bool IsRunning => Running is not null;

    /// <summary>
    /// For awaiting several at once. True when the motion reached its goal; false when it was stopped, replaced or lost its
    /// object.
    /// </summary>
    public Task<bool> Ended => running?.EndOf(use) ?? Task.FromResult(false);

    private RunningTween? Running => running is { IsRunning: true } && running.Use == use ? running : null;

    /// <summary>How long the way takes.</summary>
    public Tween For(float seconds)
    {
        Check(seconds);
        if (Running is { } tween)
        {
            tween.Seconds = seconds;
        }

        return this;
    }

    /// <summary>Waits before it begins. The way starts from where the object is then.</summary>
    public Tween After(float seconds)
    {
        Check(seconds);
        if (Running is { } tween)
        {
            tween.Delay = seconds;
        }

        return this;
    }

    /// <summary>Out-quadratic when nothing is said.</summary>
    public Tween Ease(Ease ease)
    {
        if (Running is { } tween)
        {
            tween.Ease = ease;
            tween.Curve = null;
        }

        return this;
    }

    /// <summary>Along an authored shape, where 0 is the start and 1 the goal.</summary>
    public Tween Ease(Curve curve)
    {
        if (Running is { } tween)
        {
            tween.Curve = curve;
        }

        return this;
    }

    /// <summary>Begins anew each time it has arrived, without end if no number is given.</summary>
    public Tween Repeat(int times = RunningTween.Endless) => SetLegs(times, times, false);

    /// <summary>Goes there and back again, each way in the given time, without end if no number is given.</summary>
    public Tween Yoyo(int rounds = RunningTween.Endless) =>
        SetLegs(rounds, rounds == RunningTween.Endless ? rounds : rounds * 2, true);

    /// <summary>Runs in real time, whatever the scale of game time is.</summary>
    public Tween Unscaled()
    {
        if (Running is { } tween)
        {
            tween.IsUnscaled = true;
        }

        return this;
    }

    /// <summary>Called when it has reached its goal, not when it was stopped.</summary>
    public Tween Then(Action call)
    {
        if (Running is { } tween)
        {
            tween.Then += call;
        }

        return this;
    }

    /// <summary>Ends it where it is. One that goes there and back is put where it began.</summary>
    public void Stop() => Running?.Stop();

    /// <summary>Jumps to the goal.</summary>
    public void Finish() => Running?.Finish();

    public TaskAwaiter<bool> GetAwaiter() => Ended.GetAwaiter();

    private static void Check(float seconds)
    {
        if (!(seconds >= 0) || !float.IsFinite(seconds))
        {
            throw new ArgumentOutOfRangeException(nameof(seconds), seconds, "A motion takes a finite time of 0 or more seconds.");
        }
    }

    private Tween SetLegs(int times, int legs, bool turnsBack)
    {
        if (times is 0 or < RunningTween.Endless)
        {
            throw new ArgumentOutOfRangeException(nameof(times), times, "A motion runs at least once.");
        }

        if (Running is { } tween)
        {
            tween.Legs = legs;
            tween.TurnsBack = turnsBack;
        }

        return this;
    }
}
