using Brightloom.Bench.Harness;
using Brightloom.Bench.Nights;

namespace Brightloom.Bench;

/// <summary>How hard the trials are. The simulated player sees in the dark, so darkness is harder than what stands here.</summary>
internal static class TrialsBench
{
    private const int Runs = 12;
    private const float Weaker = 0.7f;

    /// <summary>The attack of a player to whom each night is new.</summary>
    private static readonly (string Name, float Attack)[] Nights = [("workshop", 10), ("market", 17), ("gardens", 24), ("snow", 33)];

    /// <summary>How much stronger than that somebody should be for each difficulty.</summary>
    private static readonly float[] Needed = [1.15f, 1.45f, 1.9f];

    private static readonly NightOrder[] Orders =
    [
        .. from night in Nights
        from difficulty in Enumerable.Range(0, Needed.Length)
        from strength in (float[])[1, Weaker]
        from seed in Enumerable.Range(1, Runs)
        select Order(night, difficulty, strength, seed),
    ];

    public static void Run(BenchTable table)
    {
        PlayedNight[] played = AllCores.Run<PlayedNight>("trials");
        foreach ((string Name, float Attack) night in Nights)
        {
            for (int difficulty = 0; difficulty < Needed.Length; difficulty++)
            {
                PlayedNight[] runs = Find(night, difficulty, 1);
                table.Share($"{night.Name} {difficulty + 1}: won by who is strong enough", PlayedNight.Wins(runs), 0.5, 1);
                table.Share("  by who is much weaker", PlayedNight.Wins(Find(night, difficulty, Weaker)), 0, 0.25);
                table.Note("  minutes, boss fights", $"{runs.Average(run => run.Seconds) / 60:0.0}, {runs.SelectMany(run => run.BossFights).DefaultIfEmpty().Average():0} s");
            }
        }

        PlayedNight[] Find((string, float) night, int difficulty, float strength) =>
            Array.FindAll(played, run => run.Order == Order(night, difficulty, strength, run.Order.Seed));
    }

    public static void PlayShare(int share, int of) => PlayedNight.PlayShare(Orders, share, of);

    private static NightOrder Order((string Name, float Attack) night, int difficulty, float strength, int seed)
    {
        float attack = night.Attack * Needed[difficulty] * strength;
        return new NightOrder(night.Name, (int)attack, (int)(attack * 10), seed, difficulty);
    }
}
