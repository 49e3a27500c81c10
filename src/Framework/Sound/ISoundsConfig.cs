using Keystave.Configuration;

namespace Brightloom.Framework.Sound;

[Config("sounds", typeof(SoundsConfig))]
public interface ISoundsConfig
{
    /// <summary>Until the player decides.</summary>
    bool SoundDefault { get; }

    /// <summary>Until the player decides.</summary>
    bool MusicDefault { get; }

    /// <summary>The most that sounds at once; more than 0.</summary>
    int MaxInstances { get; }
}
