using Brightloom.Engine.Resources;
using Brightloom.Engine.Sound;
using Brightloom.Framework.Sound;
using Keystave;
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Vantra.Style.Audio;

/// <summary>
/// The sounds of the game by their short ids, such as "tap" or "boss_music"; they stand in "SoundTable.json". An unknown id
/// is logged and silent.
/// </summary>
public interface ISoundProvider
{
    /// <summary>False if there is none of this id; one that is switched off or plays often enough already counts as played.</summary>
    bool TryPlaySound(string id);

    void TryStopSound(string id);

    void TryResumeSound(string id);

    void TryPauseSound(string id);

    SoundConfig? GetSound(string id);
}

public static class SoundProviderExtensions
{
    /// <summary>Ends the muffled sound of all windows that pause a battle: one may have closed without a word.</summary>
    public static void StopPauseSnapshots(this ISoundProvider sounds)
    {
        sounds.TryStopSound("skill_pause_snapshot");
        sounds.TryStopSound("wof_pause_snapshot");
        sounds.TryStopSound("end_pause_snapshot");
    }
}

/// <summary>A kind of run to which nobody listens.</summary>
public interface ISilentEnvironment : IEnvironment;

/// <inheritdoc cref="ISoundProvider"/>
public sealed class SoundProvider(SoundTable table, ISoundPlayback playback, IEnvironmentChecker environment) : ISoundProvider
{
    private readonly Dictionary<string, SoundConfig> sounds = table.Sounds.ToDictionary(pair => pair.Key, pair => pair.Value.ToConfig());

    public bool TryPlaySound(string id) => With(id, playback.Play);

    public void TryStopSound(string id) => With(id, playback.Stop);

    public void TryResumeSound(string id) => With(id, playback.Resume);

    public void TryPauseSound(string id) => With(id, playback.Pause);

    public SoundConfig? GetSound(string id)
    {
        if (environment.IsCurrentEnvironment<ISilentEnvironment>())
        {
            return null;
        }

        if (!sounds.TryGetValue(id, out SoundConfig? config))
        {
            Log.Warning($"No sound for id: {id}");
        }

        return config;
    }

    private bool With(string id, Action<SoundConfig> action)
    {
        SoundConfig? config = GetSound(id);
        if (config is not null)
        {
            action(config);
        }

        return config is not null;
    }
}

/// <summary>All sounds of the game by their ids, from "SoundTable.json".</summary>
public sealed class SoundTable(ResourceFiles resources) : DataAsset(resources)
{
    public Dictionary<string, SoundSettings> Sounds { get; init; } = [];

    /// <summary>Its own, or what all stages have in common.</summary>
    public string StageMusic(string stageName) => Sounds.ContainsKey(stageName) ? stageName : "episode.default_music";
}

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

[Install]
public sealed class GameSoundInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<SoundTable>().ImplementedBy<SoundTable>().AsSingleton();
        services.Add<ISoundProvider>().ImplementedBy<SoundProvider>().AsSingleton();
    }
}
