namespace Brightloom.Engine.Frame;

/// <summary>
/// The time of the game, moved by exactly one sixtieth of a second a step. Whoever needs time is given this or a length
/// taken from it, never the machine's clock.
/// </summary>
public sealed class FrameClock
{
    public const int StepsPerSecond = 60;
    public const float StepSeconds = 1f / StepsPerSecond;

    /// <summary>Steps since the start.</summary>
    public long Step { get; private set; }

    /// <summary>How fast game time runs against real time; the game's pause leaves it alone.</summary>
    public float Scale
    {
        get;
        set => field = value >= 0 && float.IsFinite(value)
            ? value
            : throw new ArgumentOutOfRangeException(nameof(value), value, "Time runs forwards: give a finite scale of 0 or more.");
    } = 1;

    /// <summary>Length of this step in game time.</summary>
    public float Delta => StepSeconds * Scale;

    /// <summary>Length of this step for what goes on at any time scale, such as the interface.</summary>
    public float UnscaledDelta => StepSeconds;

    /// <summary>Seconds of game time since the start.</summary>
    public double Now { get; private set; }

    /// <summary>Seconds since the start whatever the time scale was.</summary>
    public double UnscaledNow => (double)Step / StepsPerSecond;

    public void Advance()
    {
        Step++;
        Now += Delta;
    }
}
