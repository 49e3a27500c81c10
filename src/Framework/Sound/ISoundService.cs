namespace Brightloom.Framework.Sound;

/// <summary>What makes the sounds heard. Others go through <see cref="ISoundPlayback"/>, which obeys the player's switches.</summary>
public interface ISoundService : ISoundPlayback, ISoundMute, ISoundParameterApplier
{
    ISpecificSoundLoader SoundLoader { get; }

    /// <summary>Whether one more of this sound may begin now.</summary>
    bool CanPlay(SoundConfig config);

    void ApplySettings(SoundGroup group, bool enabled);
}

/// <summary>Plays sounds. All that takes a config means every sound of its path that is playing.</summary>
public interface ISoundPlayback
{
    void Play(SoundConfig config);

    void Resume(SoundConfig config);

    void Pause(SoundConfig config);

    /// <summary>The sounds of the battle go on.</summary>
    void ResumeAll();

    /// <summary>The sounds of the battle stand still. Music and the interface go on.</summary>
    void PauseAll();

    void Stop(SoundConfig config);

    void StopAll();
}

/// <summary>Silences everything for a while, whatever the player's switches say.</summary>
public interface ISoundMute
{
    void Mute();

    void Unmute();
}

/// <summary>Changes what is playing, or the whole mix.</summary>
public interface ISoundParameterApplier
{
    void ApplyParameter(ISoundParameter parameter);
}
