using System.Diagnostics;
using Brightloom.Bench.Harness;
using Brightloom.Bench.Nights;
using Brightloom.Vantra.Battle.Rules.Skills;

namespace Brightloom.Bench;

/// <summary>
/// How hard the nights are: a simulated player plays each of them many times, as strong as a player who comes to it, weaker and
/// stronger. See docs/balance.md.
/// </summary>
internal static class BalanceBench
{
    private const int Runs = 50;

    /// <summary>For who changes a night and wants to know soon where it goes.</summary>
    private const int QuickRuns = 16;

    private const string Quick = "-quick";

    /// <summary>The attack of a newcomer who has just won the first night.</summary>
    private const int FirstTry = 16;

    /// <summary>All nights that have tables, with the attack that is recommended for them; a hero has ten times as much health.</summary>
    public static readonly (string Name, int Attack, double Minutes)[] Nights =
    [
        ("workshop", 10, 8), ("market", 17, 9.5), ("gardens", 24, 9.5), ("snow", 33, 11), ("canal", 44, 11), ("cellar", 55, 11),
        ("theatre", 68, 11), ("roofs", 81, 11), ("harbour", 96, 11), ("attic", 113, 11), ("tower", 130, 11), ("loom", 149, 11),
    ];

    /// <summary>This benchmark for all nights, and for each alone; each of them with all runs, and with a few.</summary>
    public static IEnumerable<string> Names => NamesOf("balance");

    public static IEnumerable<string> NamesOf(string benchmark) =>
        Nights.Select(night => $"{benchmark}-{night.Name}").Prepend(benchmark).SelectMany(name => new[] { name, name + Quick });

    /// <summary>The nights that a benchmark with such a name is about.</summary>
    public static IEnumerable<(string Name, int Attack, double Minutes)> In(string benchmark) =>
        benchmark.Split('-') is [_, var which, ..] && which != "quick" ? Nights.Where(night => night.Name == which) : Nights;

    public static bool IsQuick(string benchmark) => benchmark.EndsWith(Quick, StringComparison.Ordinal);

    public static void Run(BenchTable table, string benchmark)
    {
        long start = Stopwatch.GetTimestamp();
        PlayedNight[] played = [.. AllCores.Run<PlayedNight>(benchmark).OrderBy(night => night.Order.Seed)];
        foreach ((string name, int attack, double minutes) in In(benchmark))
        {
            ShareOfWins($"{name}: won by who is as strong as he should be", attack, name == "workshop" ? 0.6 : 0.55, name == "workshop" ? 0.8 : 0.75);
            if (name == "market")
            {
                ShareOfWins("  at the first try", FirstTry, 0.45, 0.65);
            }

            ShareOfWins("  with three quarters of that strength", Scale(attack, 0.75), 0, 0.15);
            ShareOfWins("  with a third more", Scale(attack, 1.3), 0.8, 1);
            Describe(table, Find(name, attack), minutes);
            CompareDefeats(table, Array.FindAll(played, night => night.Order.Name == name));
            CrowdGoals.Compare(table, Find(name, attack), Array.FindIndex(Nights, night => night.Name == name) + 1);

            void ShareOfWins(string measure, int strength, double least, double most) =>
                table.Share(measure, PlayedNight.Wins(Find(name, strength)), least, most);
        }

        table.Value("all of it", Stopwatch.GetElapsedTime(start).TotalSeconds, "s", 900);

        PlayedNight[] Find(string name, int attack) => Array.FindAll(played, night => night.Order.Name == name && night.Order.Attack == attack);
    }

    public static void PlayShare(string benchmark, int share, int of) =>
        PlayedNight.PlayShare([.. In(benchmark).SelectMany(night => OrdersFor(night.Name, night.Attack, IsQuick(benchmark) ? QuickRuns : Runs))], share, of);

    private static IEnumerable<NightOrder> OrdersFor(string name, int attack, int runs) =>
    [
        .. Times(runs, name, attack, attack * 10),
        .. Times(name == "market" ? runs : 0, name, FirstTry, FirstTry * 10),
        .. Times(runs / 2, name, Scale(attack, 0.75), Scale(attack, 7.5)),
        .. Times(runs / 2, name, Scale(attack, 1.3), Scale(attack, 13)),
    ];

    private static void Describe(BenchTable table, PlayedNight[] runs, double minutes)
    {
        PlayedNight[] won = Array.FindAll(runs, night => night.IsWon), lost = Array.FindAll(runs, night => !night.IsWon);
        double[] gaps = [.. runs.SelectMany(night => night.LevelUps.Zip(night.LevelUps.Skip(1), (before, after) => after - before)).Order()];
        float[] fights = [.. runs.SelectMany(night => night.BossFights).Order()];
        if (lost.Length > 0)
        {
            table.Within("  how far half of the defeats come", 100 * BenchTable.Median(lost.Select(night => (double)night.Progress)), "%", 60, 100);
            table.Within("  the earliest defeat", lost.Min(night => night.Seconds), "s", 90, 900);
        }

        table.Within("  first new level, at the latest", runs.Max(night => night.LevelUps[0]), "s", 0, 30);
        table.Within("  seconds between two levels, half of them", BenchTable.Median(gaps), "s", 20, 30);
        table.Within("  nine of ten", gaps[gaps.Length * 9 / 10], "s", 0, 50);
        table.Within("  a boss fight, half of them", BenchTable.Median(fights.Select(seconds => (double)seconds)), "s", 20, 60);
        table.Note("  nine of ten", $"{fights[fights.Length / 20]:0} to {fights[fights.Length * 19 / 20]:0} s");
        if (won.Length > 0)
        {
            table.Within("  a won night", won.Average(night => night.Seconds) / 60, "min", minutes - 1, minutes + 1);
            table.Note("  beaten, gold", $"{won.Average(night => night.Kills):0}, {won.Average(night => night.Gold):0}");
            (string Skill, int Share)[] learned = [.. SkillTypes.All
                .Where(type => type is { IsWeapon: false, IsEvolution: false, IsBooster: false })
                .Select(type => (type.Id, 100 * won.Count(night => night.Skills.Contains(type.Id)) / won.Length))
                .Where(skill => skill.Item2 > 0)
                .OrderByDescending(skill => skill.Item2)];
            table.Note($"  winners with {learned[0].Skill}, and with {learned[^1].Skill}", $"{learned[0].Share} %, {learned[^1].Share} %");
        }
    }

    /// <summary>A longer fight pays more, also a lost one. What lies in the chest at the start is luck, so all runs count.</summary>
    private static void CompareDefeats(BenchTable table, PlayedNight[] runs)
    {
        double afterMinute = Pay(0), afterHalf = Pay(1), afterMore = Pay(2);
        table.Within("  gold of who falls after half of it, against a minute", afterHalf / afterMinute, "times", 1.8, 3);
        table.Note("  after a minute, half, three quarters", $"{afterMinute:0}, {afterHalf:0}, {afterMore:0}");

        double Pay(int fall) => runs.Where(night => night.GoldIfLost.Count > fall).Average(night => night.GoldIfLost[fall]);
    }

    private static int Scale(int value, double factor) => (int)(value * factor);

    private static IEnumerable<NightOrder> Times(int count, string name, int attack, int health) =>
        Enumerable.Range(1, count).Select(seed => new NightOrder(name, attack, health, seed));
}
