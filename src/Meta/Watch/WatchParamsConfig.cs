/*
 * Holds the limits from which WatchHandler derives when collecting starts and earning stops.
 */
namespace Brightloom.Vantra.Meta.Watch;

/// <inheritdoc cref="IWatchParamsConfig"/>
public sealed class WatchParamsConfig : ConfigFile, IWatchParamsConfig
{
    /// <summary>
    /// Hours after the last collection at which earning stops.
    /// </summary>
    public int MaxWatchTimeHours { get; set; }

    public int MinWatchTimeMinutes { get; set; }
}
