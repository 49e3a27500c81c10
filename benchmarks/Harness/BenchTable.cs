using System.Diagnostics;
using System.Globalization;

namespace Brightloom.Bench.Harness;

/// <summary>
/// Measures pairs of the same work, ours and the plainest code, interleaved in one run so that a busy machine slows
/// both, and prints one row a measure: ours, barest, ratio, goal, ok or short.
/// </summary>
public sealed class BenchTable
{
    private readonly List<string[]> rows = [["measure", "ours", "barest", "ratio", "goal", ""]];

    /// <summary>The same work several times over, to be compared with one that should cost as much.</summary>
    public static Action Times(int count, Action work) => () =>
    {
        for (int i = 0; i < count; i++)
        {
            work();
        }
    };

    /// <summary>As many are greater as are less.</summary>
    public static double Median(IEnumerable<double> values)
    {
        double[] sorted = [.. values.Order()];
        return sorted[sorted.Length / 2];
    }

    /// <summary>Median times of <paramref name="ours"/> and <paramref name="barest"/>; the goal is their greatest ratio.</summary>
    public void Compare(string measure, Action ours, Action barest, double goal, int repeats = 31)
    {
        (double ourTime, double bareTime) = Medians(ours, barest, repeats);
        double ratio = ourTime / bareTime;
        Row(measure, Time(ourTime), Time(bareTime), ratio.ToString("0.00", CultureInfo.InvariantCulture), "<= " + goal, ratio <= goal);
    }

    /// <summary>A time with a goal of its own, as measured on this machine.</summary>
    public void Timed(string measure, Action ours, double goalMilliseconds, int repeats = 31)
    {
        double time = Medians(ours, static () => { }, repeats).Ours;
        Row(measure, Time(time), "-", "-", $"<= {goalMilliseconds} ms", time * 1000 <= goalMilliseconds);
    }

    /// <summary>Bytes that one call allocates on this thread after warm-up. Room that grows once in many calls doesn't count.</summary>
    public void Allocates(string measure, Action ours, long goalBytes = 0)
    {
        long least = long.MaxValue;
        for (int round = 0; round < 6; round++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            for (int i = 0; i < 20; i++)
            {
                ours();
            }

            least = Math.Min(least, (GC.GetAllocatedBytesForCurrentThread() - before) / 20);
        }

        Value(measure, least, "B", goalBytes);
    }

    /// <summary>Any other figure whose goal is "no more than".</summary>
    public void Value(string measure, double ours, string unit, double goal) =>
        Row(measure, $"{ours:0.##} {unit}", "-", "-", $"<= {goal:0.##} {unit}", ours <= goal);

    /// <summary>A figure whose goal has two ends.</summary>
    public void Within(string measure, double ours, string unit, double least, double most) =>
        Row(measure, $"{ours:0.#} {unit}", "-", "-", $"{least:0.#} to {most:0.#}", ours >= least && ours <= most);

    /// <summary>Figures that follow each other; each may be so much away from its goal, as a part of it.</summary>
    public void Curve(string measure, double[] ours, double[] goals, double tolerance) => Row(
        measure,
        string.Join(' ', ours.Select(value => $"{value:0}")),
        "-",
        "-",
        string.Join(' ', goals.Select(value => $"{value:0}")) + $" ± {tolerance:0%}",
        ours.Zip(goals).All(pair => Math.Abs(pair.First - pair.Second) <= pair.Second * tolerance));

    /// <summary>How many of some runs went one way. It misses its goal when luck alone doesn't explain the distance.</summary>
    public void Share(string measure, IReadOnlyCollection<bool> runs, double least, double most)
    {
        double share = (double)runs.Count(went => went) / runs.Count, luck = Math.Sqrt(share * (1 - share) / runs.Count);
        Row(measure, $"{share:0.#%} ± {luck:0%}", "-", "-", $"{least:0.#%} to {most:0.#%}", share + luck >= least && share - luck <= most);
    }

    /// <summary>A figure without a goal, to show where another one comes from.</summary>
    public void Note(string measure, string figure) => rows.Add([measure, figure, "-", "-", "-", ""]);

    public void Print()
    {
        int[] widths = [.. Enumerable.Range(0, 6).Select(column => rows.Max(row => row[column].Length))];
        foreach (string[] row in rows)
        {
            Console.WriteLine(string.Join("  ", row.Select((cell, column) => column == 0 ? cell.PadRight(widths[0]) : cell.PadLeft(widths[column]))));
        }
    }

    private static (double Ours, double Barest) Medians(Action ours, Action barest, int repeats)
    {
        // Warm up past tiered compilation, which otherwise lands in the middle of the figures.
        long warmUntil = Stopwatch.GetTimestamp() + Stopwatch.Frequency;
        do
        {
            ours();
            barest();
        }
        while (Stopwatch.GetTimestamp() < warmUntil);

        var ourTimes = new double[repeats];
        var bareTimes = new double[repeats];
        for (int i = 0; i < repeats; i++)
        {
            ourTimes[i] = Seconds(ours);
            bareTimes[i] = Seconds(barest);
        }

        return (Median(ourTimes), Median(bareTimes));
    }

    private static double Seconds(Action work)
    {
        long start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    private static string Time(double seconds) => seconds < 0.001
        ? (seconds * 1e6).ToString("0.0", CultureInfo.InvariantCulture) + " us"
        : (seconds * 1e3).ToString("0.00", CultureInfo.InvariantCulture) + " ms";

    private void Row(string measure, string ours, string barest, string ratio, string goal, bool reached) =>
        rows.Add([measure, ours, barest, ratio, goal, reached ? "ok" : "short"]);
}
