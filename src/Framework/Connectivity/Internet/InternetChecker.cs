using Brightloom.Engine.Tasks;
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Connectivity.Internet;

/// <summary>
/// Whether the internet can be reached: for adverts, the store and requests. What is given by the day asks
/// <see cref="IConnectivityChecker"/>, which also wants the right time.
/// </summary>
public interface IInternetChecker : IInternetCheckerPlatform
{
    /// <summary>Only when it is known and differs from what was known before.</summary>
    event Action<bool>? InternetAvailabilityChanged;

    /// <summary>The status when it is settled, or after five seconds still <see cref="InternetStatus.Pending"/>.</summary>
    Task<InternetStatus> WaitForVerifiedStatus();

    bool CheckInternet(bool showNoInternetWindow);
}

/// <summary>
/// Tells whether the internet can be reached. A class that also carries <see cref="InternetCheckerPlatformAttribute"/> is
/// used; without one the internet counts as available.
/// </summary>
public interface IInternetCheckerPlatform
{
    event Action<InternetStatus>? StatusChanged;

    InternetStatus CurrentStatus { get; }

    /// <summary>Looks again now; until that is done the status may be <see cref="InternetStatus.Pending"/>.</summary>
    void ForceVerification();
}

public enum InternetStatus
{
    /// <summary>Nobody knows yet.</summary>
    Pending,
    Available,
    Unavailable,
}

/// <summary>On the <see cref="IInternetCheckerPlatform"/> that this build uses.</summary>
public sealed class InternetCheckerPlatformAttribute : KeystaveAttribute;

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

/// <summary>Says what it was told.</summary>
public sealed class PredefinedInternetChecker(InternetStatus status) : IInternetCheckerPlatform
{
    public event Action<InternetStatus>? StatusChanged;

    public InternetStatus CurrentStatus { get; private set; } = status;

    public void UpdateStatus(InternetStatus status)
    {
        if (CurrentStatus != status)
        {
            CurrentStatus = status;
            StatusChanged.Raise(status);
        }
    }

    public void ForceVerification()
    {
    }
}

[Install]
public sealed class InternetCheckerInstaller : ModuleInstaller<InternetCheckerLauncher>
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<IInternetChecker, InternetChecker>().ImplementedBy<InternetChecker>().AsSingleton();
        services.Add<IPlayingWithoutInternetBlocker>().ImplementedBy<PlayingWithoutInternetBlocker>().AsSingleton();
    }
}

/// <summary>Chooses who tells whether the internet can be reached.</summary>
public sealed class InternetCheckerLauncher(
    InternetChecker checker, IAttributedInstancesFactory<InternetCheckerPlatformAttribute, IInternetCheckerPlatform> platforms) : ModuleLauncher
{
    public override void Launch() =>
        checker.RegisterCheckerImplementation(platforms.GetInstances().FirstOrDefault() ?? new PredefinedInternetChecker(InternetStatus.Available));
}
