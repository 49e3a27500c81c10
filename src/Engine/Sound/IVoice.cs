namespace Brightloom.Engine.Sound;

/// <summary>One sound that is being played. Everything on it does nothing once it has ended.</summary>
public interface IVoice
{
    /// <summary>Also true while it is paused.</summary>
    bool IsPlaying { get; }

    float Volume { get; set; }

    /// <summary>1 plays it as it was made, 2 an octave higher and twice as fast.</summary>
    float Pitch { get; set; }

    /// <summary>From -1, left, to 1, right.</summary>
    float Pan { get; set; }

    void Pause();

    void Resume();

    void Stop(float fadeSeconds = 0);
}
