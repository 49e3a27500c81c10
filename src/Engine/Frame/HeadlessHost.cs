namespace Brightloom.Engine.Frame;

/// <summary>Runs the whole game without a window, as fast as the machine can.</summary>
public static class HeadlessHost
{
    /// <param name="seconds">The game ends then, if it hasn't ended by itself.</param>
    public static void Run(GameLoop loop, double seconds = double.PositiveInfinity)
    {
        double steps = Math.Round(seconds * FrameClock.StepsPerSecond);
        for (long i = 0; i < steps && !loop.App.IsClosing; i++)
        {
            loop.Step();
        }

        loop.End();
    }
}
