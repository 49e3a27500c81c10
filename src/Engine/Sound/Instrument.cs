namespace Brightloom.Engine.Sound;

/// <summary>
/// What a note sounds like: tones that ring together and fade by themselves, and a rustle. Strings, wood and glass differ
/// only in how their tones stand to each other and how fast they fade.
/// </summary>
public sealed record Instrument
{
    public Tone[] Tones { get; init; } = [];

    public Rustle? Rustle { get; init; }

    /// <summary>Seconds until it is at full strength.</summary>
    public float Attack { get; init; } = 0.002f;

    /// <summary>Seconds in which it falls silent after its note has ended; 0 lets it ring until it has faded.</summary>
    public float Release { get; init; }

    /// <summary>It begins this many half tones off and slides to its note.</summary>
    public float Bend { get; init; }

    /// <summary>Seconds of the slide.</summary>
    public float BendTime { get; init; } = 0.05f;

    /// <summary>Seconds that it can be heard after the end of a short note.</summary>
    internal float Ringing =>
        Math.Max(Release, Math.Max(Rustle?.Fade ?? 0, Tones.Select(tone => tone.Fade).DefaultIfEmpty().Max()));
}
