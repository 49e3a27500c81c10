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
