namespace Brightloom.Framework.FirstSession;

/// <summary>
/// Counts the times that the player sat down to play: starts of the game, and returns to it after a while in the background.
/// </summary>
public interface ISessionNumberProvider
{
    /// <summary>Also raised once at launch.</summary>
    event Action<int>? SessionNumberChanged;

    /// <summary>True when the game goes to the background, false when it comes back; each at most once a minute.</summary>
    event Action<bool>? SessionPaused;

    int SessionsAmount { get; }
}
