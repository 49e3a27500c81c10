using Brightloom.Bench.Harness;

namespace Brightloom.Bench.Nights;

/// <summary>
/// How full the picture should be, in an upright window: a sea that swells through the night, is fullest before each boss and
/// thin for a moment after him.
/// </summary>
internal static class CrowdGoals
{
    /// <summary>From this night on the crowd doesn't grow any more.</summary>
    private const int FullNight = 7;

    private const float BeforeBoss = 15;
    private const float Minute = 60;

    /// <param name="number">Of the night, from 1.</param>
    public static void Compare(BenchTable table, PlayedNight[] runs, int number)
    {
        double growth = Math.Min(1, (number - 1.0) / (FullNight - 1));
        SeenCrowd[] crowd = [.. runs.SelectMany(run => run.Crowd)];
        double[] minutes = [.. crowd.GroupBy(seen => (int)(seen.Time / Minute)).OrderBy(minute => minute.Key).Select(minute => Median(minute))];
        double[] goals = [.. minutes.Select((_, minute) => double.Lerp(Early(minute), Late(minute, minutes.Length), growth))];
        table.Curve("  enemies in the picture, by minute", minutes, goals, 0.25);

        float[] bosses = [.. runs.MaxBy(run => run.Bosses.Count)!.Bosses];
        double peak = double.Lerp(100, 200, growth);
        table.Within("  most before a boss, in the emptiest act", bosses.Min(boss => Median(runs.SelectMany(run => Peak(run, boss)))), "", peak, 2 * peak);
        table.Within("  seconds of calm after a boss", Median(runs.SelectMany(run => bosses.SkipLast(1).SelectMany(boss => Calm(run, boss)))), "s", 4, 20);
        table.Value("  first enemy in the picture", runs.Max(run => run.Crowd.First(seen => seen.Count > 0).Time), "s", 5);
        table.Note("  most alive", $"{runs.Max(run => run.MostAlive)}");
    }

    private static double Early(int minute) => minute switch
    {
        0 => 15,
        1 => 30,
        _ => 50,
    };

    private static double Late(int minute, int minutes) => double.Lerp(30, 120, minute / Math.Max(1, minutes - 1.0));

    /// <summary>The fullest second before this boss, if it came to that.</summary>
    private static IEnumerable<SeenCrowd> Peak(PlayedNight run, float boss) =>
        run.Bosses.Exists(time => Math.Abs(time - boss) < 1) ? [run.Crowd.Where(seen => seen.Time <= boss && seen.Time > boss - BeforeBoss).MaxBy(seen => seen.Count)] : [];

    /// <summary>For how long after this boss fewer were there than half of those in the following minute.</summary>
    private static IEnumerable<double> Calm(PlayedNight run, float boss)
    {
        SeenCrowd[] after = [.. run.Crowd.Where(seen => seen.Time > boss && seen.Time <= boss + Minute)];
        return after.Length >= Minute / 2 ? [after.TakeWhile(seen => seen.Count < Median(after) / 2).Count()] : [];
    }

    private static double Median(IEnumerable<SeenCrowd> crowd) => BenchTable.Median(crowd.Select(seen => (double)seen.Count));

    private static double Median(IEnumerable<double> values) => BenchTable.Median(values);
}
