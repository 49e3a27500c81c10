using Brightloom.Framework.Connectivity.Internet;
using Brightloom.Framework.Time;
using Keystave.Injection;

namespace Brightloom.Framework.Connectivity;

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
