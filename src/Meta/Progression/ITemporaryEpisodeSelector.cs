namespace Brightloom.Vantra.Meta.Progression;

/// <summary>Sends the player to an episode for a single run, whatever they have selected.</summary>
public interface ITemporaryEpisodeSelector
{
    void SelectTemporarily(int episode);
}
