namespace Brightloom.Framework.Tests.Time;

/// <summary>The clock of a device in the hands of a test.</summary>
internal sealed class ManualTime(string start) : TimeProvider
{
    private DateTime shown = DateTime.Parse(start + "Z").ToUniversalTime();
    private TimeSpan counted;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override TimeZoneInfo LocalTimeZone { get; } = TimeZoneInfo.CreateCustomTimeZone("test", TimeSpan.FromHours(2), "test", "test");

    public override DateTimeOffset GetUtcNow() => shown;

    public override long GetTimestamp() => counted.Ticks;

    public void Pass(TimeSpan time)
    {
        shown += time;
        counted += time;
    }

    /// <summary>The player turns the clock, or the machine sleeps, which looks the same.</summary>
    public void Turn(TimeSpan by) => shown += by;
}
