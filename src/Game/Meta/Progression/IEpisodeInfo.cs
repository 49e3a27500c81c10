namespace Brightloom.Vantra.Meta.Progression;

/// <summary>One episode of the story.</summary>
public interface IEpisodeInfo
{
    /// <summary>Counted from 1.</summary>
    int Number { get; }
}
