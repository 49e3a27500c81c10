namespace Brightloom.Vantra.Meta.Progression;

/// <summary>Knows how far the player has come.</summary>
public interface ICurrentEpisodeProvider
{
    /// <summary>The highest one that may be played.</summary>
    IEpisodeInfo LastOpenedEpisode { get; }
}
