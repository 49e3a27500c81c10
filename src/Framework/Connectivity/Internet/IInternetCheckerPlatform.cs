namespace Brightloom.Framework.Connectivity.Internet;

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
