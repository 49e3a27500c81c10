namespace Brightloom.Engine.Sound;

/// <summary>
/// The sound device of a game without a window: a sound is over at once, one that loops goes on until it is stopped.
/// </summary>
public sealed class SilentSound : ISoundDevice
{
    private readonly SilentVoice over = new(false);

    public float MasterVolume { get; set; } = 1;

    public IVoice? Play(string name, float volume = 1, float pitch = 1, bool loop = false) =>
        loop ? new SilentVoice(true) { Volume = volume, Pitch = pitch } : over;

    private sealed class SilentVoice(bool isPlaying) : IVoice
    {
        public bool IsPlaying { get; private set; } = isPlaying;

        public float Volume { get; set; }

        public float Pitch { get; set; }

        public float Pan { get; set; }

        public void Pause()
        {
        }

        public void Resume()
        {
        }

        public void Stop(float fadeSeconds = 0) => IsPlaying = false;
    }
}
