using Brightloom.Engine.Resources;
using Keystave;

namespace Brightloom.Framework.Sound.Mixing;

/// <summary>One part of the mix: all sounds of a folder.</summary>
internal sealed class MixBus(string name, SoundGroup group, float fadeOutSeconds)
{
    private const float GlideSeconds = 0.3f;

    public string Name => name;

    public SoundGroup Group => group;

    /// <summary>How long a sound that may fade takes to end.</summary>
    public float FadeOutSeconds => fadeOutSeconds;

    /// <summary>What the game wants, as a <see cref="GlobalSoundParameter"/>.</summary>
    public float Wanted { get; set; } = 1;

    public bool IsPaused { get; set; }

    /// <summary>How loud it is now.</summary>
    public float Level { get; private set; } = 1;

    /// <summary>False if it is already there.</summary>
    public bool MoveTo(float goal, float seconds)
    {
        float step = seconds / GlideSeconds;
        float before = Level;
        Level = Math.Clamp(goal, Level - step, Level + step);
        return Level != before;
    }
}

/// <summary>How loud each part of the mix is in special moments, from "SoundMix.json".</summary>
public sealed class SoundMix(ResourceFiles resources) : DataAsset(resources)
{
    /// <summary>By name, the parts that are turned down while a snapshot holds: "pause" → "Music" → 0.5.</summary>
    public Dictionary<string, Dictionary<string, float>> Snapshots { get; init; } = [];
}
