/*
 * Checks how energy is regained over time, spent and given away, by loading a saved state into a
 * fresh lobby and reading the outcome as one short string. A test calls Begin, which builds the
 * lobby on the shared, hand-moved clock and starts the handler, then moves time with Pass and
 * compares State. The clock outlives the lobby, so a test can start several times at the same
 * moment; the list of changes carries on across starts too.
 */
using Brightloom.Engine.Frame;
using Brightloom.Framework.Tests.Time;
using Brightloom.Framework.Time;
using Brightloom.Vantra.Meta.Energy;
using Keystave.Saves;

namespace Brightloom.Vantra.Tests.Meta.Energy;

/// <summary>Ten points at most, one more every 300 seconds.</summary>
public sealed class EnergyTests
{
    private readonly ManualTime device = new("2026-05-10 12:00");
    private readonly List<string> changes = [];
    private TestLobby lobby = null!;
    private EnergyHandler energy = null!;

    /// <summary>
    /// The seconds say when the next point is due, counted from now. At -1000, points fell due at
    /// -1000, -700, -400 and -100, so 3 becomes 7 and the next is 200 seconds off. Below the
    /// maximum, a missing time or one further off than an interval is cut to 300.
    /// </summary>
    [Theory]
    [InlineData(3, 200, "3, next in 200")]
    [InlineData(3, 0, "4, next in 300")]
    [InlineData(3, -1000, "7, next in 200")]
    [InlineData(3, -1e6, "10, none")]
    [InlineData(3, 1e8, "3, next in 300")]
    [InlineData(3, double.PositiveInfinity, "3, next in 300")]
    [InlineData(10, double.PositiveInfinity, "10, none")]
    [InlineData(13, -1000, "13, none")]
    public void What_came_back_while_the_game_was_closed_is_there_at_once(int value, double secondsToRestore, string expected)
    {
        Begin(value, secondsToRestore);

        Assert.Equal(expected, State);
    }

    [Fact]
    public void Spent_energy_comes_back_point_by_point_and_also_over_a_sleep()
    {
        Begin(10);

        Assert.True(energy.TrySpend(4));
        Pass(100);
        // Spending while a point is on its way leaves the countdown alone: 100 of the 300 seconds
        // are gone, so 200 remain.
        Assert.True(energy.TrySpend(1));
        Assert.Equal("5, next in 200", State);
        Assert.False(energy.TrySpend(6));
        Assert.Equal("5, next in 200", State);

        Pass(200);
        Assert.Equal("6, next in 300", State);
        // 950 seconds hold three whole intervals and 50 seconds of a fourth, which leaves 250. The
        // three points arrive in one step and raise a single event, 9/10.
        Pass(950);
        Assert.Equal("9, next in 250", State);
        Pass(250);
        Assert.Equal("10, none", State);
        Assert.Equal(["10/10", "6/10", "5/10", "6/10", "9/10", "10/10"], changes);
    }

    [Theory]
    [InlineData(8, 5, true, "13, next in 300")]
    [InlineData(8, 5, false, "10, none")]
    [InlineData(8, 1, false, "9, next in 300")]
    [InlineData(13, 5, false, "13, none")]
    public void A_gift_may_go_beyond_what_comes_back_by_itself(int value, int gift, bool allowOverflow, string expected)
    {
        Begin(value);

        energy.AddEnergy(gift, allowOverflow);
        Assert.Equal(expected, State);

        // The point on its way to a full store is lost, and none follows it.
        int full = Math.Max(10, energy.CurrentValue);
        Pass(3000);
        Assert.Equal($"{full}, none", State);
    }

    [Fact]
    public void Without_a_known_time_points_come_back_one_by_one_and_count_against_those_owed_for_the_absence()
    {
        // Four points are overdue, but without a known time the start hands out just one and
        // begins a full interval.
        Begin(1, -1000, isTimeKnown: false);

        Assert.Equal("2, next in 300", State);
        Pass(300);
        Assert.Equal("3, next in 300", State);

        // 1300 seconds since the first was owed: five points, two of them given.
        lobby.Resolve<ITimeValidator>().TrustLocalTime();
        Assert.Equal("6, next in 200", State);
    }

    [Fact]
    public void A_clock_that_was_a_year_behind_and_is_set_right_gives_nothing_extra()
    {
        TimeSpan behind = TimeSpan.FromDays(365);
        Begin(3, behind.TotalSeconds + 200, isTimeKnown: false);
        Assert.Equal("3, next in 300", State);
        Pass(300);
        Assert.Equal("4, next in 300", State);

        // The saved time was a year and 200 seconds ahead. After 300 seconds and the turn it lies
        // 100 seconds back, so one point is owed; it was already given, and the next is due in
        // 200.
        device.Turn(behind);
        lobby.Resolve<ITimeValidator>().TrustLocalTime();
        Assert.Equal("4, next in 200", State);
    }

    [Fact]
    public void Starting_again_and_again_without_a_known_time_gives_nothing_extra()
    {
        Begin(1, -400, isTimeKnown: false);

        var states = new List<string>();
        for (int i = 0; i < 4; i++)
        {
            states.Add(State);
            SaveComponent save = ((ISaveable)energy).Serialize();
            Begin(save, isTimeKnown: false);
        }

        // Points were due 400 and 100 seconds ago. The first start gives one, the second the
        // other, and later starts find nothing due for 200 seconds, since the clock stands still.
        Assert.Equal(["2, next in 300", "3, next in 200", "3, next in 200", "3, next in 200"], states);
    }

    [Fact]
    public void Nobody_earns_energy_by_spending_less_than_nothing()
    {
        Begin(5);

        Assert.Throws<ArgumentOutOfRangeException>(() => energy.TrySpend(-1));
        Assert.Throws<ArgumentOutOfRangeException>(() => energy.AddEnergy(-1, true));
        Assert.Equal(5, energy.CurrentValue);
    }

    private string State => energy.NextRestoreTime == DateTime.MaxValue
        ? $"{energy.CurrentValue}, none"
        : $"{energy.CurrentValue}, next in {(energy.NextRestoreTime - device.GetUtcNow().UtcDateTime).TotalSeconds}";

    /// <summary>
    /// Infinity stands for no planned restore and is stored as DateTime.MaxValue, because
    /// AddSeconds would throw on it.
    /// </summary>
    private void Begin(int value, double secondsToRestore = double.PositiveInfinity, bool isTimeKnown = true) => Begin(
        new EnergySaveData
        {
            Value = value,
            NextRestoreTime = double.IsFinite(secondsToRestore) ? device.GetUtcNow().UtcDateTime.AddSeconds(secondsToRestore) : DateTime.MaxValue,
        },
        isTimeKnown);

    private void Begin(SaveComponent save, bool isTimeKnown)
    {
        lobby = new TestLobby(Platform.Headless() with { Time = device });
        var config = (EnergyConfig)lobby.Resolve<IEnergyConfig>();
        (config.Max, config.RefreshSeconds) = (10, 300);
        if (isTimeKnown)
        {
            lobby.Resolve<ITimeValidator>().TrustLocalTime();
        }

        energy = (EnergyHandler)lobby.Resolve<IEnergy>();
        // Subscribed before the save is loaded, so what the start itself reports is recorded as
        // well, such as the first 10/10.
        energy.EnergyChanged += change => changes.Add($"{change.Current}/{change.Max}");
        ((ISaveable)energy).Deserialize(save, default);
        energy.Start();
    }

    /// <summary>
    /// The clock jumps the whole way before a single step, so the handler meets a long gap at once,
    /// as after a sleep.
    /// </summary>
    private void Pass(double seconds)
    {
        device.Pass(TimeSpan.FromSeconds(seconds));
        lobby.Loop.Step();
    }
}
