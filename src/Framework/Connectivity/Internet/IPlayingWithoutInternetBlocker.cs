namespace Brightloom.Framework.Connectivity.Internet;

/// <summary>For games, or parts of one, that can't be played without the internet.</summary>
public interface IPlayingWithoutInternetBlocker
{
    /// <summary>Holds the player until the internet is there.</summary>
    Task EnsureConnection();

    /// <summary>From now on the player is held whenever the internet is missing.</summary>
    void StartWatchingForInternet();
}
