namespace Brightloom.Vantra.Meta.Progression;

public interface IEpisodesProgressionEventsEmitter
{
    /// <summary>Another episode is open or selected, or the player survived longer than ever. Tells the last opened one.</summary>
    event Action<int>? StagesProgressionChanged;
}
