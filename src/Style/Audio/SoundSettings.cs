using Brightloom.Engine.Sound;
using Brightloom.Framework.Sound;
using Brightloom.Framework.Sound.Parameters;

namespace Brightloom.Vantra.Audio;

/// <summary>One sound of "SoundTable.json".</summary>
public sealed record SoundSettings
{
    /// <summary>A file below "resources/Sounds" without its ending, or a snapshot of the mix.</summary>
    public string Path { get; init; } = "";

    /// <summary>The most at once; 0 for any number. Music never plays twice.</summary>
    public int Limit { get; init; }

    /// <summary>Against how it was made.</summary>
    public float Volume { get; init; } = 1;

    public float Pitch { get; init; } = 1;

    /// <summary>How far its pitch may be off by chance, so that many of it don't tire.</summary>
    public float Spread { get; init; }

    public SoundConfig ToConfig()
    {
        bool isMusic = SoundLibrary.IsMusic(Path);
        var parameters = new List<SpecificSoundParameter>();
        Add(SoundConfig.Limit, isMusic ? 1 : Limit, 0);
        Add(SoundConfig.FadeOut, isMusic ? 1 : 0, 0);
        Add("volume", Volume, 1);
        Add("pitch", Pitch, 1);
        Add("spread", Spread, 0);
        return new SoundConfig { Path = Path, Group = SoundLibrary.GroupOf(Path), Parameters = parameters };

        void Add(string name, float value, float usual)
        {
            if (value != usual)
            {
                parameters.Add(new SpecificSoundParameter(name, value, Path));
            }
        }
    }
}
