namespace Brightloom.Vantra.Meta.Watch;

/// <summary>For those who show the player what the watch is.</summary>
public interface IWatchConfigurator
{
    /// <summary>The watch has lasted this long. It is no reason to save: a new start of the game may have forgotten it.</summary>
    void SetWatchTime(TimeSpan duration);
}
