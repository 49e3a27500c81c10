using Brightloom.Engine.Resources;
using Brightloom.Engine.Tasks;
using Brightloom.Framework.LauncherOptions;
using Brightloom.Framework.Utils;

namespace Brightloom.Framework.Time;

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
