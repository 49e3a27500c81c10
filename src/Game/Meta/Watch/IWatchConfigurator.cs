namespace Brightloom.Vantra.Meta.Watch;

/// <summary>For those who show the player what the watch is.</summary>
public interface IWatchConfigurator
{
    /// <summary>The watch has lasted this long. A new start of the game forgets it unless the player has collected.</summary>
    void SetWatchTime(TimeSpan duration);
}
