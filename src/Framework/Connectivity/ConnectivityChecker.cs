using Brightloom.Framework.Connectivity.Internet;
using Brightloom.Framework.Time;
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Connectivity;

/// <summary>Whether daily gifts, energy and the like may be given: the internet is there and the time is known to be right.</summary>
public interface IConnectivityChecker
{
    event Action<bool>? ConnectivityChanged;

    bool IsConnected();
}

/// <summary>For those who need <see cref="IConnectivityChecker"/> to say yes just once.</summary>
public interface IConnectivityAwaiter
{
    Task WaitTillConnected();
}

/// <summary>Lets a developer play as if there were no connection, until it is restored or the game ends.</summary>
public interface IConnectivityDebug
{
    bool IsForceDisabled { get; }

    void ForceDisableConnectivity();

    void RestoreConnectivityChecks();
}

/// <inheritdoc cref="IConnectivityChecker"/>
public sealed class ConnectivityChecker : IConnectivityChecker, IConnectivityAwaiter, IConnectivityDebug, ITimeValidationStatusListener
{
    private readonly IInternetChecker internetChecker;
    private TaskCompletionSource connected = new();
    private bool wasConnected;

    public ConnectivityChecker(IInternetChecker internetChecker)
    {
        this.internetChecker = internetChecker;
        internetChecker.StatusChanged += status =>
        {
            // While the internet is only checked again, what was known stays.
            if (status != InternetStatus.Pending)
            {
                Refresh();
            }
        };
    }

    public event Action<bool>? ConnectivityChanged;

    public bool IsForceDisabled { get; private set; }

    [Inject]
    private IValidatedTimeProvider TimeProvider { get; set; } = null!;

    public bool IsConnected() => internetChecker.CheckInternet(showNoInternetWindow: false) && !IsForceDisabled && TimeProvider.IsValidated;

    public Task WaitTillConnected() => IsConnected() ? Task.CompletedTask : connected.Task;

    public void ForceDisableConnectivity()
    {
        IsForceDisabled = true;
        Refresh();
    }

    public void RestoreConnectivityChecks()
    {
        IsForceDisabled = false;
        Refresh();
    }

    public void OnTimeValidationAttempt(int attempt, int timeElapsed, bool status)
    {
        if (status)
        {
            Refresh();
        }
    }

    private void Refresh()
    {
        bool isConnected = IsConnected();
        if (isConnected != wasConnected)
        {
            wasConnected = isConnected;
            ConnectivityChanged.Raise(isConnected);
        }

        if (isConnected)
        {
            TaskCompletionSource waiting = connected;
            connected = new TaskCompletionSource();
            waiting.SetResult();
        }
    }
}

[Install]
public sealed class ConnectivityInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add(typeof(IConnectivityChecker), typeof(IConnectivityAwaiter), typeof(IConnectivityDebug), typeof(ITimeValidationStatusListener))
            .ImplementedBy<ConnectivityChecker>().AsSingleton();
}
