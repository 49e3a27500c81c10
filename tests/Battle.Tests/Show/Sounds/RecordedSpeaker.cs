/*
 * Notes the name and pitch of each played sound, at the same index in both lists, and lets a
 * silent device supply the voice.
 */
using Brightloom.Engine.Sound;

namespace Brightloom.Vantra.Battle.Tests.Show.Sounds;

internal sealed class RecordedSpeaker : ISoundDevice
{
    private readonly SilentSound silence = new();

    public List<string> Played { get; } = [];

    public List<float> Pitches { get; } = [];

    public float MasterVolume { get; set; }

    public IVoice? Play(string name, float volume = 1, float pitch = 1, bool loop = false)
    {
        Played.Add(name);
        Pitches.Add(pitch);
        return silence.Play(name);
    }
}
