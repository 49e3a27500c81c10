/*
 * Keeps a status in memory that changes only through UpdateStatus.
 */
namespace Brightloom.Framework.Connectivity.Internet;

/// <summary>Says what it was told.</summary>
public sealed class PredefinedInternetChecker(InternetStatus status) : IInternetCheckerPlatform
{
    public event Action<InternetStatus>? StatusChanged;

    public InternetStatus CurrentStatus { get; private set; } = status;

    public void UpdateStatus(InternetStatus status)
    {
        // Being told the same status twice raises the event at most once.
        if (CurrentStatus != status)
        {
            CurrentStatus = status;
            StatusChanged.Raise(status);
        }
    }

    /// <summary>
    /// Does nothing, as there is no network to ask; the status stays as told.
    /// </summary>
    public void ForceVerification()
    {
    }
}
