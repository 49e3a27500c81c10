using Brightloom.Framework.Sound;
using Brightloom.Vantra.Flow.Environments;
using Keystave;

namespace Brightloom.Vantra.Audio;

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
        if (environment.IsCurrentEnvironment<SimulationStageEnvironment>())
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
