namespace Brightloom.Engine.Sound;

/// <summary>One sound that is being played. Everything on it does nothing once it has ended.</summary>
public interface IVoice
{
    bool IsPlaying { get; }

    float Volume { get; set; }

    float Pitch { get; set; }

    void Pause();

    void Resume();

    void Stop();
}

/// <summary>Plays samples. A machine without a sound device has one that keeps quiet.</summary>
public interface ISoundDevice
{
    /// <summary>The volume of everything, 0 to 1.</summary>
    float MasterVolume { get; set; }

    /// <summary>Plays a resource below "resources/Sounds" by its path without ending; null if there is no such sound.</summary>
    IVoice? Play(string name, float volume = 1, float pitch = 1, bool loop = false);

    /// <summary>Refills what is streaming; once a frame.</summary>
    void Update();
}
