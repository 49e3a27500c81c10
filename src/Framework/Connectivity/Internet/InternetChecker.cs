using Brightloom.Engine.Tasks;
using Keystave.Injection;

namespace Brightloom.Framework.Connectivity.Internet;

/// <inheritdoc cref="IInternetChecker"/>
public sealed class InternetChecker(Waits waits, ILazyGetter<INoInternetWindow> window) : IInternetChecker
{
    private IInternetCheckerPlatform? platform;
    private InternetStatus lastKnown = InternetStatus.Pending;

    public event Action<InternetStatus>? StatusChanged;

    public event Action<bool>? InternetAvailabilityChanged;

    public InternetStatus CurrentStatus => platform?.CurrentStatus ?? InternetStatus.Pending;

    public void RegisterCheckerImplementation(IInternetCheckerPlatform checker)
    {
        platform = checker;
        checker.StatusChanged += OnStatusChanged;
        checker.ForceVerification();
    }

    public void ForceVerification() => platform?.ForceVerification();

    public async Task<InternetStatus> WaitForVerifiedStatus()
    {
        Task limit = waits.UnscaledSeconds(5);
        await waits.Until(() => CurrentStatus != InternetStatus.Pending || limit.IsCompleted);
        return CurrentStatus;
    }

    public bool CheckInternet(bool showNoInternetWindow)
    {
        bool isAvailable = CurrentStatus == InternetStatus.Available;
        if (!isAvailable && showNoInternetWindow)
        {
            window.Value.Open(canBeClosed: true);
        }

        return isAvailable;
    }

    private void OnStatusChanged(InternetStatus status)
    {
        StatusChanged.Raise(status);
        if (status != InternetStatus.Pending && status != lastKnown)
        {
            lastKnown = status;
            InternetAvailabilityChanged.Raise(status == InternetStatus.Available);
        }
    }
}
