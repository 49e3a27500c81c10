namespace Brightloom.Framework.Sound;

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
