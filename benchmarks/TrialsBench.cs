using Brightloom.Bench.Harness;
using Brightloom.Bench.Nights;

namespace Brightloom.Bench;

/// <summary>How hard the trials are. The simulated player sees in the dark, so darkness is harder than what stands here.</summary>
internal static class TrialsBench
{
    private const int Runs = 24;

    /// <summary>For who changes a night and wants to know soon where it goes.</summary>
    private const int QuickRuns = 4;
    private const float Weaker = 0.7f;

    /// <summary>How much stronger than that somebody should be for each difficulty.</summary>
    internal static readonly float[] Needed = [1.15f, 1.5f, 1.9f];

    /// <summary>This benchmark for all nights, and for each alone; each of them with all runs, and with a few.</summary>
    public static IEnumerable<string> Names => BalanceBench.NamesOf("trials");

    public static void Run(BenchTable table, string benchmark)
    {
        PlayedNight[] played = AllCores.Run<PlayedNight>(benchmark);
        foreach ((string name, int attack, _) in BalanceBench.In(benchmark))
        {
            for (int difficulty = 0; difficulty < Needed.Length; difficulty++)
            {
                PlayedNight[] runs = Find(name, attack, difficulty, 1);
                table.Share($"{name} {difficulty + 1}: won by who is strong enough", PlayedNight.Wins(runs), 0.5, 1);
                table.Share("  by who is much weaker", PlayedNight.Wins(Find(name, attack, difficulty, Weaker)), 0, 0.25);
                table.Note("  minutes, boss fights", $"{runs.Average(run => run.Seconds) / 60:0.0}, {runs.SelectMany(run => run.BossFights).DefaultIfEmpty().Average():0} s");
            }
        }

        PlayedNight[] Find(string name, int attack, int difficulty, float strength) =>
            Array.FindAll(played, run => run.Order == Order(name, attack, difficulty, strength, run.Order.Seed));
    }

    public static void PlayShare(string benchmark, int share, int of) => PlayedNight.PlayShare(
        [
            .. from night in BalanceBench.In(benchmark)
            from difficulty in Enumerable.Range(0, Needed.Length)
            from strength in (float[])[1, Weaker]
            from seed in Enumerable.Range(1, BalanceBench.IsQuick(benchmark) ? QuickRuns : Runs)
            select Order(night.Name, night.Attack, difficulty, strength, seed),
        ],
        share,
        of);

    private static NightOrder Order(string name, int attack, int difficulty, float strength, int seed)
    {
        float needed = attack * Needed[difficulty] * strength;
        return new NightOrder(name, (int)needed, (int)(needed * 10), seed, difficulty);
    }
}
