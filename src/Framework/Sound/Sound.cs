/*
 * Stands between the game and the sound service: it keeps the player's two switches and forwards
 * playback, muting and parameters. The service is looked up at each call, so calls made before one
 * is registered do nothing. Initialize creates the stored switches, whose callbacks pass a choice
 * on to the service; PrepareSoundCommands registers the service first. Play alone adds checks and
 * loads the sound's group.
 */
using Brightloom.Engine.Resources;
using Brightloom.Framework.Utils;

namespace Brightloom.Framework.Sound;

/// <summary>The player's switches for sounds and music, which this device remembers.</summary>
public interface ISound
{
    void Initialize();

    bool IsEnabled(SoundGroup group);

    void ChangeAvailability(SoundGroup group, bool enabled);
}

/// <summary>
/// The one door through which the game is heard. Until the launch has prepared the sound, everything asked of it is silent.
/// </summary>
public sealed class Sound(ISoundLoader loader, ISoundServiceProvider provider, ISoundsConfig config, Preferences preferences)
    : ISound, ISoundPlayback, ISoundMute, ISoundParameterApplier
{
    /// <summary>
    /// Null until Initialize; until then IsEnabled answers with the configured defaults.
    /// </summary>
    private PreferencesStoredValue<bool>? sounds;
    private PreferencesStoredValue<bool>? music;

    private ISoundService? Service => provider.Service;

    public void Initialize()
    {
        sounds = new(preferences, "sounds", config.SoundDefault, isOn => Service?.ApplySettings(SoundGroup.Sounds, isOn));
        music = new(preferences, "music", config.MusicDefault, isOn => Service?.ApplySettings(SoundGroup.Music, isOn));
    }

    public bool IsEnabled(SoundGroup group) =>
        group == SoundGroup.Music ? music?.Value ?? config.MusicDefault : sounds?.Value ?? config.SoundDefault;

    public void ChangeAvailability(SoundGroup group, bool enabled)
    {
        // Before Initialize there is nothing to store the choice in, so it is dropped.
        if ((group == SoundGroup.Music ? music : sounds) is { } chosen)
        {
            chosen.Value = enabled;
        }
    }

    public void Play(SoundConfig config)
    {
        // CanPlay comes last and before loading, so a refused sound doesn't bring its group into
        // memory.
        if (config.Enabled && config.Path.Length > 0 && Service is { } service && service.CanPlay(config))
        {
            if (config.Group.Length > 0)
            {
                // Has to precede Play, which expects the group in memory. Repeated calls cost
                // little, as the loader remembers what it has loaded.
                loader.Load(config.Group);
            }

            service.Play(config);
        }
    }

    public void Resume(SoundConfig config) => Service?.Resume(config);

    public void Pause(SoundConfig config) => Service?.Pause(config);

    public void ResumeAll() => Service?.ResumeAll();

    public void PauseAll() => Service?.PauseAll();

    public void Stop(SoundConfig config) => Service?.Stop(config);

    public void StopAll() => Service?.StopAll();

    public void Mute() => Service?.Mute();

    public void Unmute() => Service?.Unmute();

    public void ApplyParameter(ISoundParameter parameter) => Service?.ApplyParameter(parameter);
}

/// <summary>What the player can switch off.</summary>
public enum SoundGroup
{
    Music,
    Sounds,
}
