using System.Diagnostics;

namespace Brightloom.Vantra;

/// <summary>How long each phase of the start took, counted from the start of the process.</summary>
internal sealed class Timings(bool shown)
{
    private double last;

    public void Done(string phase)
    {
        if (!shown)
        {
            return;
        }

        double now = (DateTimeOffset.UtcNow - Process.GetCurrentProcess().StartTime).TotalMilliseconds;
        Console.WriteLine($"{now,7:0} ms  +{now - last,5:0}  {phase}");
        last = now;
    }
}
