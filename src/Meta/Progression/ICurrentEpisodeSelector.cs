namespace Brightloom.Vantra.Meta.Progression;

/// <summary>Lets the player go back to an episode that they have opened.</summary>
public interface ICurrentEpisodeSelector
{
    /// <summary>It stays selected until the player selects another.</summary>
    void Select(int episode);
}
