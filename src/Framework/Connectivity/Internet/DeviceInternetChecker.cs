/*
 * Polls the device's network flag about once a second and raises StatusChanged only when the
 * answer differs from the last one. ForceVerification serves both the loop and callers who can't
 * wait for the next look.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Tasks;

namespace Brightloom.Framework.Connectivity.Internet;

/// <summary>Follows what the device itself knows of its network; no host is asked.</summary>
[InternetCheckerPlatform]
public sealed class DeviceInternetChecker : IInternetCheckerPlatform
{
    private const float SecondsBetweenLooks = 1;
    private readonly Platform platform;

    public DeviceInternetChecker(Platform platform, Waits waits)
    {
        this.platform = platform;
        // The loop isn't awaited and waits before its first look, so the status stays Pending
        // until then or until someone calls ForceVerification.
        Follow(waits).Forget();
    }

    public event Action<InternetStatus>? StatusChanged;

    public InternetStatus CurrentStatus { get; private set; }

    public void ForceVerification()
    {
        InternetStatus status = platform.HasNetwork() ? InternetStatus.Available : InternetStatus.Unavailable;
        if (CurrentStatus != status)
        {
            // Set before the event, because listeners such as ConnectivityChecker read the status
            // again while they handle it.
            CurrentStatus = status;
            StatusChanged.Raise(status);
        }
    }

    private async Task Follow(Waits waits)
    {
        while (true)
        {
            await waits.UnscaledSeconds(SecondsBetweenLooks);
            ForceVerification();
        }
    }
}
