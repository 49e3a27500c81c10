using Brightloom.Engine.Resources;
using Brightloom.Engine.Tasks;
using Brightloom.Framework.LauncherOptions;
using Brightloom.Framework.Utils;

namespace Brightloom.Framework.Time;

/// <summary>The time of day that all services go by, in UTC. It never runs backwards because somebody turned the device's clock back.</summary>
public interface ITimeProvider
{
    /// <summary>The game didn't exist before.</summary>
    static readonly DateTime Earliest = new(2025, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    DateTime CurrentTime { get; }

    /// <summary>False where the device has forgotten the date, as with an empty battery. Begin nothing then that ends on a date.</summary>
    bool KnowsDate => CurrentTime >= Earliest;
}

/// <summary>For those who give something away by the day: they wait until the time is known to be right.</summary>
public interface IValidatedTimeProvider : ITimeProvider
{
    bool IsValidated { get; }
}

/// <summary>Makes the time of <see cref="IValidatedTimeProvider"/> a validated one.</summary>
public interface ITimeValidator
{
    /// <summary>Asks the time server until it answers, however long that takes; without a server the device is trusted.</summary>
    Task TryValidate();

    void TrustLocalTime();
}

/// <summary>Bind an implementation to hear how the validation of the time goes.</summary>
public interface ITimeValidationStatusListener
{
    /// <param name="attempt">Counted from 1; 0 when the device's clock was trusted without asking a server.</param>
    /// <param name="timeElapsed">Milliseconds since the first attempt began.</param>
    /// <param name="status">Whether the time is validated now.</param>
    void OnTimeValidationAttempt(int attempt, int timeElapsed, bool status);
}

/// <summary>Lets a developer look at another day. The offset is kept on this device.</summary>
public interface IConfigurableTime
{
    /// <summary>False in a normal run: then the offset has no effect.</summary>
    bool IsConfigurable { get; }

    TimeSpan CurrentOffset { get; set; }
}

/// <summary>
/// The one source of the time of day. It starts with what the device shows and counts on from there, so that turning the
/// device's clock changes nothing; the answer of a time server corrects it. Where the device is trusted, its clock may
/// still take the time forward, as after a sleep of the machine, but never back.
/// </summary>
public sealed class TrustedClock : IValidatedTimeProvider, ITimeValidator, IConfigurableTime
{
    private static readonly TimeSpan FirstPause = TimeSpan.FromMilliseconds(250);
    private static readonly TimeSpan LongestPause = TimeSpan.FromMinutes(1);
    private static readonly TimeSpan Slept = TimeSpan.FromSeconds(10);

    private readonly TimeProvider device;
    private readonly INetworkTimeProvider network;
    private readonly IReadOnlyList<ITimeValidationStatusListener> listeners;
    private readonly Waits waits;
    private readonly PreferencesStoredValue<TimeSpan> offset;

    private DateTime knownTime;
    private long knownAt;
    private bool followsDevice;

    public TrustedClock(
        TimeProvider device,
        INetworkTimeProvider network,
        IReadOnlyList<ITimeValidationStatusListener> listeners,
        Waits waits,
        Preferences preferences,
        TimeSettings settings,
        ILauncherOptionsHolder launcher)
    {
        this.device = device;
        this.network = network;
        this.listeners = listeners;
        this.waits = waits;
        offset = new PreferencesStoredValue<TimeSpan>(preferences, "configurableTime.offset", TimeSpan.Zero);
        Set(DeviceTime);
        IsConfigurable = !settings.Validate || launcher.Get<ValidateTimeLauncherOption>() is { Item.Value: false };
        IsValidated = followsDevice = IsConfigurable;
    }

    public bool IsValidated { get; private set; }

    public bool IsConfigurable { get; }

    public TimeSpan CurrentOffset
    {
        get => offset.Value;
        set => offset.Value = value;
    }

    public DateTime CurrentTime
    {
        get
        {
            if (followsDevice && DeviceTime > CountedTime)
            {
                Set(DeviceTime);
            }

            return IsConfigurable ? CountedTime + offset.Value : CountedTime;
        }
    }

    private DateTime DeviceTime => device.GetUtcNow().UtcDateTime;

    private DateTime CountedTime => knownTime + device.GetElapsedTime(knownAt);

    public async Task TryValidate()
    {
        if (!network.HasServer || IsConfigurable)
        {
            TrustLocalTime();
            return;
        }

        long start = device.GetTimestamp();
        TimeSpan pause = FirstPause;
        for (int attempt = 1; ; attempt++)
        {
            DateTime? answer = await network.GetNetworkTime();
            if (answer is { } time)
            {
                Set(time);
                followsDevice = false;
                IsValidated = true;
            }

            Report(attempt, device.GetElapsedTime(start), answer is not null);
            if (answer is not null)
            {
                AskAgainAfterSleep().Forget();
                return;
            }

            await waits.UnscaledSeconds(pause.TotalSeconds);
            pause = pause * 2 < LongestPause ? pause * 2 : LongestPause;
        }
    }

    public void TrustLocalTime()
    {
        if (!IsValidated)
        {
            followsDevice = true;
            IsValidated = true;
        }

        Report(0, TimeSpan.Zero, true);
    }

    // While the machine sleeps nothing is counted. The device's clock then runs ahead of ours, but only the server is believed.
    private async Task AskAgainAfterSleep()
    {
        TimeSpan ahead = DeviceTime - CountedTime;
        await waits.Until(() => (DeviceTime - CountedTime - ahead).Duration() > Slept);
        await TryValidate();
    }

    private void Set(DateTime time)
    {
        knownTime = time;
        knownAt = device.GetTimestamp();
    }

    private void Report(int attempt, TimeSpan elapsed, bool status)
    {
        foreach (ITimeValidationStatusListener listener in listeners)
        {
            listener.OnTimeValidationAttempt(attempt, (int)elapsed.TotalMilliseconds, status);
        }
    }
}
