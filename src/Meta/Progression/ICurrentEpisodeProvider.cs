namespace Brightloom.Vantra.Meta.Progression;

/// <summary>Knows how far the player has come.</summary>
public interface ICurrentEpisodeProvider
{
    /// <summary>The highest one that may be played.</summary>
    IEpisodeInfo LastOpenedEpisode { get; }

    /// <summary>The one that the next run plays.</summary>
    IEpisodeInfo CurrentSelectedEpisode { get; }

    /// <summary>The next run may open another episode.</summary>
    bool IsCurrentLast { get; }
}
