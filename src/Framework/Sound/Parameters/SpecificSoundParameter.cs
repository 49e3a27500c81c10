namespace Brightloom.Framework.Sound.Parameters;

/// <summary>
/// "volume", "pitch" or "spread" (how far the pitch may be off by chance, 0.05 for a twentieth) of one sound, or
/// <see cref="SoundConfig.Limit"/> or <see cref="SoundConfig.FadeOut"/>.
/// </summary>
public sealed record SpecificSoundParameter(string Name, float Value, string SoundPath) : IBoundSoundParameter
{
    public string Id => Name;

    public string BoundTo => SoundPath;
}
