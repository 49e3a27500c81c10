namespace Brightloom.Vantra.Meta.Watch;

/// <summary>How long the watch lasts.</summary>
[Config("watch_general", typeof(WatchParamsConfig))]
public interface IWatchParamsConfig
{
    /// <summary>Then the basket is full, and the watch earns nothing more.</summary>
    int MaxWatchTimeHours { get; }

    /// <summary>The watch pays for whole steps of this length; there is nothing to collect before the first.</summary>
    int MinWatchTimeMinutes { get; }
}
