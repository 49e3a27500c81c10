/*
 * Carries the sound settings, with both defaults on and MaxInstances at 32 initially.
 */
using Keystave.Configuration;

namespace Brightloom.Framework.Sound;

public sealed class SoundsConfig : ConfigFile, ISoundsConfig
{
    public bool SoundDefault { get; set; } = true;

    public bool MusicDefault { get; set; } = true;

    public int MaxInstances { get; set; } = 32;
}
