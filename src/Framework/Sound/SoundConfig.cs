using Keystave.Configuration;

namespace Brightloom.Framework.Sound;

/// <summary>A sound as data: what is played and how.</summary>
public sealed class SoundConfig
{
    /// <summary>The most of this sound at once.</summary>
    public const string Limit = "#limit";

    /// <summary>1 lets it fade when it is stopped.</summary>
    public const string FadeOut = "#fadeout";

    public bool Enabled { get; set; } = true;

    /// <summary>A file below "resources/Sounds" without its ending, or "Snapshots/" and the name of one.</summary>
    public string Path { get; set; } = "";

    /// <summary>What has to be in memory before it plays; empty for nothing.</summary>
    public string Group { get; set; } = "";

    public IReadOnlyList<SpecificSoundParameter> Parameters { get; set; } = [];

    /// <summary>Those that only code can give, such as a place.</summary>
    public List<SpecialSoundParameter> SpecialParameters { get; } = [];
}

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

public sealed class SoundsConfig : ConfigFile, ISoundsConfig
{
    public bool SoundDefault { get; set; } = true;

    public bool MusicDefault { get; set; } = true;

    public int MaxInstances { get; set; } = 32;
}
