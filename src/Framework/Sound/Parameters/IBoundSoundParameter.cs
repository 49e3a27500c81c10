namespace Brightloom.Framework.Sound.Parameters;

/// <summary>A parameter of one sound.</summary>
public interface IBoundSoundParameter : ISoundParameter
{
    /// <summary>The <see cref="SoundConfig.Path"/> of the sound.</summary>
    string BoundTo { get; }
}
