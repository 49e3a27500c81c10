using System.Numerics;

namespace Brightloom.Framework.Sound;

/// <summary>Something about the sound that can change while it plays.</summary>
public interface ISoundParameter
{
    string Id { get; }
}

/// <summary>How loud a part of the mix is, from 0 to 1: "Music", "Battle" or "Ui".</summary>
public sealed record GlobalSoundParameter(string Name, float Value) : ISoundParameter
{
    public string Id => Name;
}

/// <summary>A parameter of one sound.</summary>
public interface IBoundSoundParameter : ISoundParameter
{
    /// <summary>The <see cref="SoundConfig.Path"/> of the sound.</summary>
    string BoundTo { get; }
}

/// <summary>
/// "volume", "pitch" or "spread" (how far the pitch may be off by chance, 0.05 for a twentieth) of one sound, or
/// <see cref="SoundConfig.Limit"/> or <see cref="SoundConfig.FadeOut"/>.
/// </summary>
public sealed record SpecificSoundParameter(string Name, float Value, string SoundPath) : IBoundSoundParameter
{
    public string Id => Name;

    public string BoundTo => SoundPath;
}

/// <summary>A parameter that isn't a mere number.</summary>
public abstract record SpecialSoundParameter(string Id, string BoundTo) : IBoundSoundParameter;

/// <summary>Where in the world a sound comes from; see <see cref="SoundListener"/>.</summary>
public sealed record PositionSoundParameter(string Id, Vector3 Value, string BoundTo) : SpecialSoundParameter(Id, BoundTo)
{
    /// <summary>A new place counts from the next time the sound is played.</summary>
    public Vector3 Value { get; set; } = Value;
}
