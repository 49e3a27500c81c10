/*
 * Carries the last collection time between WatchHandler and its save.
 */
namespace Brightloom.Vantra.Meta.Watch;

public sealed class WatchSaveData : SaveComponent
{
    public override string Name => "Watch";

    /// <summary>In UTC.</summary>
    public DateTime LastCollectionTime { get; set; }
}
