namespace Brightloom.Vantra.Meta.Watch;

public interface IWatchEventsEmitter
{
    event Action? WatchCollected;

    /// <summary>Nothing more is earned until the player collects.</summary>
    event Action? WatchCapped;
}
