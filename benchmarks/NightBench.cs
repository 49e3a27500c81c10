/*
 * Plays sample nights step by step without pause, recording time, living enemies and allocated
 * bytes for each step. Run reduces these records to table rows for the whole night and for its
 * most crowded minute, then has WatchedNight measure the last of BalanceBench's nights with its
 * pictures.
 */
using System.Diagnostics;
using Brightloom.Bench.Harness;
using Brightloom.Bench.Nights;
using Brightloom.Vantra.Tools.Screens.Battle;

namespace Brightloom.Bench;

/// <summary>Whole nights as fast as one core can play them, and their thickest minute.</summary>
internal static class NightBench
{
    /// <summary>
    /// In steps, at 60 a second: 3600.
    /// </summary>
    private const int Minute = 60 * 60;

    public static void Run(BenchTable table)
    {
        // Until everything is compiled for speed.
        Play("workshop");
        foreach (string episode in (string[])["workshop", "snow", "theatre", "loom"])
        {
            List<(TimeSpan Time, int Alive, long Bytes)> steps = Play(episode);
            double seconds = steps.Sum(step => step.Time.TotalSeconds);
            // Only full minutes compete: of 36,500 steps the last 500 are left out. A night needs
            // at least 3600 steps, or MaxBy has nothing to choose from and throws.
            int thickest = Enumerable.Range(0, steps.Count / Minute).MaxBy(minute => steps.Skip(minute * Minute).Take(Minute).Sum(step => step.Alive));
            var crowd = steps.Skip(thickest * Minute).Take(Minute).ToList();
            table.Note($"{episode}: {steps.Count / Minute} minutes, most enemies", $"{steps.Max(step => step.Alive)}");
            table.Note("  times faster than real time", $"{steps.Count / 60 / seconds:0}");
            // Which skills the hero finds moves it by a quarter.
            table.Value("  an hour of play", seconds / steps.Count * 60 * Minute, "s", 15);
            table.Value($"  a step in minute {thickest + 1}", crowd.Average(step => step.Time.TotalMicroseconds), "us", 500);
            table.Value("  bytes in most of these steps", BenchTable.Median(crowd.Select(step => (double)step.Bytes)), "B", 0);
        }

        (string last, int attack, _) = BalanceBench.Nights[^1];
        WatchedNight.Measure(table, last, attack);
    }

    private static List<(TimeSpan Time, int Alive, long Bytes)> Play(string episode)
    {
        using var night = new SampleNight(episode);
        var steps = new List<(TimeSpan Time, int Alive, long Bytes)>(60 * Minute);
        // Only a win ends the loop, so the night must be one that gets won.
        while (!night.IsWon)
        {
            long bytes = GC.GetAllocatedBytesForCurrentThread();
            long start = Stopwatch.GetTimestamp();
            night.Step();
            // Evaluated from left to right: the time is taken before Alive is read, the bytes
            // after it.
            steps.Add((Stopwatch.GetElapsedTime(start), night.Alive, GC.GetAllocatedBytesForCurrentThread() - bytes));
        }

        return steps;
    }
}
