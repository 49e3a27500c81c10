namespace Brightloom.Vantra.Meta.Experience;

public interface IPlayerLevelEventsEmitter
{
    /// <summary>The player reached this level; they may not have seen it yet.</summary>
    event Action<int>? LevelUp;

    /// <summary>The player has seen all that one addition of experience brought, also if it was no new level.</summary>
    event Action? LevelAnimationEnded;
}
