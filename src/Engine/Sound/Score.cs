namespace Brightloom.Engine.Sound;

/// <summary>One sound effect or one piece of music, as it stands in a file below "resources/Sounds".</summary>
public sealed record Score
{
    /// <summary>Its loudest moment, from 0 to 1.</summary>
    public float Volume { get; init; } = 0.5f;

    /// <summary>Seconds for each sign of its notes.</summary>
    public float Step { get; init; } = 0.1f;

    /// <summary>What still rings at the end is heard at the beginning, so that it can be repeated without a seam.</summary>
    public bool Loops { get; init; }

    /// <summary>How much it sounds as if played in a large room, from 0 to 1.</summary>
    public float Room { get; init; }

    public Track[] Tracks { get; init; } = [];
}
