using Brightloom.Engine.Sound;

namespace Brightloom.Framework.Tests.Sound;

/// <summary>A sound device whose voices can be looked at; each goes on until it is stopped or <see cref="Voice.End"/>s.</summary>
internal sealed class RecordedSound : ISoundDevice
{
    public float MasterVolume { get; set; } = 1;

    public List<string> Loaded { get; } = [];

    public List<Voice> Voices { get; } = [];

    /// <summary>Names and volumes in percent of all that can be heard, in the order of their beginning.</summary>
    public string Heard => string.Join(", ", Voices.Where(voice => voice is { IsPlaying: true, IsPaused: false, Volume: > 0 })
        .Select(voice => $"{voice.Name} {voice.Volume * 100:0}"));

    public IVoice? Play(string name, float volume = 1, float pitch = 1, bool loop = false)
    {
        var voice = new Voice(name) { Volume = volume, Pitch = pitch };
        Voices.Add(voice);
        return voice;
    }

    public void Load(string group) => Loaded.Add(group);

    internal sealed class Voice(string name) : IVoice
    {
        public string Name => name;

        public bool IsPlaying { get; private set; } = true;

        public bool IsPaused { get; private set; }

        public float Volume { get; set; }

        public float Pitch { get; set; }

        public float Pan { get; set; }

        public float FadeSeconds { get; private set; }

        public void End() => IsPlaying = false;

        public void Pause() => IsPaused = true;

        public void Resume() => IsPaused = false;

        public void Stop(float fadeSeconds = 0) => (IsPlaying, FadeSeconds) = (false, fadeSeconds);
    }
}
