namespace Brightloom.Engine.Frame;

/// <summary>
/// Turns the uneven time between pictures into even steps. A slow picture is caught up with by at most three steps;
/// a fast display gets pictures without a step between.
/// </summary>
public sealed class StepTimer
{
    private const int MostSteps = 3;
    private const double StepSeconds = 1.0 / FrameClock.StepsPerSecond;

    // A display of about 60 Hz sets the pace: counting its small difference would now and then double a step, which is seen.
    private const double SamePace = 0.001;

    // A picture that comes a little early still gets its step, so that the next one needn't make two.
    private const double Grace = 0.0025;
    private double owed;

    /// <summary>How many steps are due after <paramref name="seconds"/> more of real time.</summary>
    public int Advance(double seconds)
    {
        owed += Math.Abs(seconds - StepSeconds) < SamePace ? StepSeconds : seconds;
        int due = (int)Math.Clamp((owed + Grace) / StepSeconds, 0, MostSteps);
        owed -= due * StepSeconds;
        if (owed >= StepSeconds)
        {
            owed = 0;
        }

        return due;
    }
}
