using System.Globalization;
using Brightloom.Bench.Harness;
using Brightloom.Bench.Ledger;
using Brightloom.Engine.Resources;

namespace Brightloom.Bench;

/// <summary>
/// Whether the game's economy closes: many players play an hour a day for a week, with all tables and services of the real
/// game. Tells when each night falls, how strong they are by then, and where their gold comes from.
/// </summary>
internal static class LedgerBench
{
    private const int Players = 32;
    private const int Days = 7;
    private const double MinutesPerDay = 60;

    public static void Run(BenchTable table)
    {
        PlayedWeek[] weeks = AllCores.Run<PlayedWeek>("ledger");
        for (int night = 1; weeks.Count(week => week.Won.Count >= night) is > Players / 10 and var winners; night++)
        {
            double hour = BenchTable.Median(weeks.Where(week => week.Won.Count >= night).Select(week => week.Won[night - 1]));
            table.Note($"night {night} falls", string.Create(CultureInfo.InvariantCulture, $"hour {hour:0.0}, for {100 * winners / Players} %"));
        }

        foreach ((string source, double gold) in weeks.SelectMany(week => week.GoldBySource)
            .AggregateBy(share => share.Key, 0d, (sum, share) => sum + share.Value)
            .OrderByDescending(share => share.Value))
        {
            table.Note($"gold a day: {source}", $"{gold / Players / Days:0}");
        }

        Describe(table, weeks, day: 1, night: 4, level: 4, attack: 36);
        Describe(table, weeks, day: 7, night: 9, level: 12, attack: 105);
        table.Value("most defeats in a row, nine of ten players", weeks.Select(week => week.MostDefeats).Order().ElementAt(Players * 9 / 10), "", 6);
    }

    public static void PlayShare(int share, int of)
    {
        var resources = new ResourceFiles(ResourceFiles.FindFolder());
        AllCores.DoShare(Players, share, of, index =>
        {
            using var player = new LedgerPlayer((uint)index + 1, resources);
            for (int day = 1; day <= Days; day++)
            {
                player.PlayDay(MinutesPerDay);
            }

            return player.Week;
        });
    }

    /// <summary>The goals hold within a fifth; a hero has ten times as much health as attack.</summary>
    private static void Describe(BenchTable table, PlayedWeek[] weeks, int day, int night, int level, int attack)
    {
        Evening[] evenings = Array.ConvertAll(weeks, week => week.Evenings[day - 1]);
        double hours = day * MinutesPerDay / 60;
        table.Within($"after {hours} h: the next night", weeks.Average(week => 1 + week.Won.Count(hour => hour <= hours)), "", night * 0.8, night * 1.2);
        Check("  level", evening => evening.Level, level);
        Check("  attack", evening => evening.Attack, attack);
        Check("  health", evening => evening.Health, attack * 10);
        table.Note("  gold left", $"{evenings.Average(evening => evening.Gold):0}");

        void Check(string measure, Func<Evening, int> value, double goal) =>
            table.Within(measure, evenings.Average(value), "", goal * 0.8, goal * 1.2);
    }
}
