using System.Globalization;
using Brightloom.Bench.Harness;
using Brightloom.Bench.Ledger;
using Brightloom.Engine.Resources;

namespace Brightloom.Bench;

/// <summary>
/// Whether the game's economy closes: many players play an hour a day for a month, with all tables and services of the real
/// game, and others only 25 minutes a day for the first week. Tells when each night falls, how strong they are by then, where their gold
/// comes from, and how the goals of the first week suit them.
/// </summary>
internal static class LedgerBench
{
    private const int Players = 64;
    private const int Days = 30;
    private const double MinutesPerDay = 60;

    /// <summary>Those who have less time.</summary>
    private const int HurriedPlayers = 40;
    private const double HurriedMinutes = 25;
    private const int FirstWeek = 7;

    public static void Run(BenchTable table)
    {
        ILookup<double, PlayedMonth> played = AllCores.Run<PlayedMonth>("ledger").ToLookup(month => month.MinutesPerDay);
        PlayedMonth[] months = [.. played[MinutesPerDay]];
        for (int night = 1; months.Count(month => month.Won.Count >= night) is > Players / 10 and var winners; night++)
        {
            double hour = BenchTable.Median(months.Where(month => month.Won.Count >= night).Select(month => month.Won[night - 1]));
            table.Note($"night {night} falls", string.Create(CultureInfo.InvariantCulture, $"hour {hour:0.0}, for {100 * winners / Players} %"));
        }

        foreach ((string source, double gold) in months.SelectMany(month => month.GoldBySource)
            .AggregateBy(share => share.Key, 0d, (sum, share) => sum + share.Value)
            .OrderByDescending(share => share.Value))
        {
            table.Note($"gold a day: {source}", $"{gold / Players / Days:0}");
        }

        Describe(table, months, day: 1, night: 4, level: 4, attack: 36);
        Describe(table, months, day: 7, night: 10, level: 12, attack: 105);
        Describe(table, months, day: 14, night: 12, level: 17, attack: 140);
        Describe(table, months, day: 30, night: 13, level: 25, attack: 230);
        DescribeFirstWeek(table, months, [.. played[HurriedMinutes]]);
        table.Value("most defeats in a row, nine of ten players", months.Select(month => month.MostDefeats).Order().ElementAt(Players * 9 / 10), "", 6);
    }

    public static void PlayShare(int share, int of)
    {
        var resources = new ResourceFiles(ResourceFiles.FindFolder());
        AllCores.DoShare(Players + HurriedPlayers, share, of, index =>
        {
            (double minutes, int days) = index < Players ? (MinutesPerDay, Days) : (HurriedMinutes, FirstWeek);
            using var player = new LedgerPlayer((uint)index + 1, minutes, resources);
            for (int day = 1; day <= days; day++)
            {
                player.PlayDay();
            }

            return player.Month;
        });
    }

    /// <summary>Each day leaves something to do, but not too much: the last chest asks for 24 of the 28 goals.</summary>
    private static void DescribeFirstWeek(BenchTable table, PlayedMonth[] months, PlayedMonth[] hurried)
    {
        for (int day = 2; day <= FirstWeek; day++)
        {
            string[][] ahead = [.. months.Select(month => month.GoalsAhead[day - 2]).OrderBy(goals => goals.Length)];
            table.Within($"goals ahead when day {day} opens, nine of ten players at least", ahead[ahead.Length / 10].Length, "", day == FirstWeek ? 2 : 1, 3);
            table.Note("  which, for how many", ShareOfEach(ahead));
        }

        Check("goals missed in the first week, nine of ten players", months);
        Check("  with less time", hurried);

        void Check(string measure, PlayedMonth[] players)
        {
            string[][] missed = [.. players.Select(month => month.MissedGoals).OrderBy(goals => goals.Length)];
            table.Value(measure, missed[missed.Length * 9 / 10].Length, "", 4);
            table.Note("  which, for how many", ShareOfEach(missed));
        }

        static string ShareOfEach(string[][] goals) => string.Join(
            ", ", goals.SelectMany(some => some).CountBy(goal => goal).OrderByDescending(goal => goal.Value).Select(goal => $"{goal.Key} {100 * goal.Value / goals.Length} %"));
    }

    /// <summary>The goals hold within a fifth; a hero has ten times as much health as attack.</summary>
    private static void Describe(BenchTable table, PlayedMonth[] months, int day, int night, int level, int attack)
    {
        Evening[] evenings = Array.ConvertAll(months, month => month.Evenings[day - 1]);
        double hours = day * MinutesPerDay / 60;
        table.Within($"after {hours} h: the next night", months.Average(month => 1 + month.Won.Count(hour => hour <= hours)), "", night * 0.8, night * 1.2);
        Check("  level", evening => evening.Level, level);
        Check("  attack", evening => evening.Attack, attack);
        Check("  health", evening => evening.Health, attack * 10);
        table.Note("  gold left", $"{evenings.Average(evening => evening.Gold):0}");

        void Check(string measure, Func<Evening, int> value, double goal) =>
            table.Within(measure, evenings.Average(value), "", goal * 0.8, goal * 1.2);
    }
}
