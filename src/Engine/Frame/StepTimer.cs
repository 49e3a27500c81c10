namespace Brightloom.Engine.Frame;

/// <summary>
/// Turns the uneven time between pictures into even steps. A slow picture is caught up with by at most three steps;
/// a fast display gets pictures without a step between.
/// </summary>
public sealed class StepTimer
{
    private const int MostSteps = 3;

    // Half a millisecond of grace: a 60 Hz display that comes a hair early still gets its step.
    private const double Grace = 0.0005;
    private double owed;

    /// <summary>How many steps are due after <paramref name="seconds"/> more of real time.</summary>
    public int Advance(double seconds)
    {
        owed += seconds;
        int steps = 0;
        while (owed >= FrameClock.StepSeconds - Grace && steps < MostSteps)
        {
            owed -= FrameClock.StepSeconds;
            steps++;
        }

        if (steps == MostSteps)
        {
            owed = Math.Min(owed, 0);
        }

        return steps;
    }
}
