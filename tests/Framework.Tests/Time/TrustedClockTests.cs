/*
 * Checks how the trusted clock takes its time from a server and when a developer's offset counts.
 * The clocks of one test share the loop and the device, so a second clock from Create sees the
 * preferences of the first. Play moves the device and then steps the loop, frame by frame, which
 * lets the waits between attempts run out.
 */
using Brightloom.Engine.Frame;
using Brightloom.Framework.LauncherOptions;
using Brightloom.Framework.Time;

namespace Brightloom.Framework.Tests.Time;

public sealed class TrustedClockTests : ITimeValidationStatusListener
{
    private static readonly DateTime Truth = new(2026, 5, 10, 12, 0, 0, DateTimeKind.Utc);

    private readonly GameLoop loop = new(Platform.Headless());
    private readonly ManualTime device = new("2026-01-01 00:00");
    private readonly List<string> attempts = [];

    [Fact]
    public void A_server_is_asked_until_it_answers_and_again_after_a_sleep()
    {
        // The first three answers belong to the start, the other two to the time after the sleep.
        // The pauses grow from 250 to 500 ms, so the third attempt comes at 750.
        TrustedClock clock = Create(new TimeSettings(), null, null, Truth, null, Truth.AddHours(5));
        _ = clock.TryValidate();
        Assert.False(clock.IsValidated);
        Play(1);
        Assert.Equal(["1 False at 0", "2 False at 250", "3 True at 750"], attempts);
        Assert.Equal(Truth, clock.CurrentTime, TimeSpan.FromSeconds(1));

        device.Turn(TimeSpan.FromHours(2));
        // Until a server has answered again, the clock keeps to its old time and ignores the
        // turned device.
        Assert.Equal(Truth, clock.CurrentTime, TimeSpan.FromSeconds(1));
        Play(1);
        Assert.Equal(Truth.AddHours(5), clock.CurrentTime, TimeSpan.FromSeconds(1));
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public void Only_a_developer_can_move_the_clock_and_it_stays_moved(bool validates, int days)
    {
        var settings = new TimeSettings { Validate = validates };
        // The offset outlives this clock in the preferences; while validation is on it has no
        // effect.
        Create(settings).CurrentOffset = TimeSpan.FromDays(1);

        TrustedClock clock = Create(settings);

        Assert.Equal(device.GetUtcNow().UtcDateTime.AddDays(days), clock.CurrentTime);
        Assert.Equal(!validates, clock.IsValidated);
    }

    /// <summary>
    /// Rounds to the nearest 50 ms, as an attempt falls on a frame: 267 becomes 250.
    /// </summary>
    void ITimeValidationStatusListener.OnTimeValidationAttempt(int attempt, int timeElapsed, bool status) =>
        attempts.Add($"{attempt} {status} at {(timeElapsed + 25) / 50 * 50}");

    private TrustedClock Create(TimeSettings settings, params DateTime?[] answers) =>
        new(device, new FixedServer(answers), [this], loop.Waits, loop.Preferences, settings, new LauncherOptionsHolder(loop.Scenes));

    private void Play(double seconds)
    {
        for (int i = 0; i < seconds * 60; i++)
        {
            device.Pass(TimeSpan.FromSeconds(1) / 60);
            loop.Step();
        }
    }
}
