namespace Brightloom.Vantra.Meta.Progression;

/// <summary>One episode of the story.</summary>
public interface IEpisodeInfo
{
    /// <summary>Counted from 1.</summary>
    int Number { get; }

    /// <summary>The name of its level, and the key of its own name among the texts.</summary>
    string Id { get; }

    /// <summary>It stands for all that come after the last one and can't be played.</summary>
    bool IsComingSoon { get; }
}
