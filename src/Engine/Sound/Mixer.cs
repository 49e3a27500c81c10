namespace Brightloom.Engine.Sound;

/// <summary>
/// Adds up all that is heard. However many sounds a crowd asks for, only a few of each are played and the sum never leaves
/// the range of the speakers. The game plays on its thread, the sound device calls <see cref="Fill"/> on its own; they
/// share nothing but the places of the voices.
/// </summary>
public sealed class Mixer(SoundLibrary library) : ISoundDevice
{
    private const int MostVoices = 40;
    private const int MostOfOneSound = 5;

    // Low enough that the curve between two samples doesn't leave the range either.
    private const float Ceiling = 0.8f;
    private const float RecoverySeconds = 0.3f;

    private readonly OnceLog log = new();
    private readonly MixerVoice?[] places = new MixerVoice?[MostVoices];
    private float headroom = 1;

    public float MasterVolume { get; set; } = 1;

    public void Load(string group) => library.Load(group);

    public void Unload(string group) => library.Unload(group);

    public SoundShape? ShapeOf(string name, int parts) =>
        library.Find(name)?.Recording is { } recording ? SoundShape.Of(recording, parts) : null;

    public IVoice? Play(string name, float volume = 1, float pitch = 1, bool loop = false)
    {
        if (library.Find(name) is not { } sound)
        {
            Complain(name, "there is none of this name");
            return null;
        }

        if (sound.Failure is { } failure)
        {
            Complain(name, failure);
            return null;
        }

        if (!sound.IsAsked)
        {
            library.Load(SoundLibrary.GroupOf(name));
        }

        int free = -1;
        int count = 0;
        MixerVoice? oldest = null;
        for (int i = 0; i < places.Length; i++)
        {
            if (places[i] is not { IsHeard: true } other)
            {
                free = i;
            }
            else if (other.Sound == sound && other.IsPlaying && !other.Loops && !loop)
            {
                count++;
                oldest = oldest is null || other.Passed > oldest.Passed ? other : oldest;
            }
        }

        if (count >= MostOfOneSound)
        {
            oldest!.Stop();
        }

        var voice = new MixerVoice(sound, loop) { Volume = volume, Pitch = pitch };
        if (free < 0)
        {
            voice.Stop();
            return voice;
        }

        Volatile.Write(ref places[free], voice);
        return voice;
    }

    /// <summary>The next moments of everything, left and right in turn; for the sound device's thread.</summary>
    public void Fill(Span<float> output)
    {
        output.Clear();
        for (int i = 0; i < places.Length; i++)
        {
            if (Volatile.Read(ref places[i]) is { IsHeard: true } voice)
            {
                voice.AddTo(output);
            }
        }

        Limit(output);
    }

    private void Complain(string name, string reason) => log.Error($"The sound \"{name}\" can't be played: {reason}");

    /// <summary>Turns everything down as soon as it grows too loud, and slowly up again.</summary>
    private void Limit(Span<float> output)
    {
        float volume = Math.Clamp(MasterVolume, 0, 1);
        float recovery = 1 / (RecoverySeconds * Recording.Rate);
        for (int i = 0; i < output.Length; i += 2)
        {
            float loudest = Math.Max(MathF.Abs(output[i]), MathF.Abs(output[i + 1]));
            headroom = Math.Min(headroom + ((1 - headroom) * recovery), loudest > Ceiling ? Ceiling / loudest : 1);
            output[i] *= headroom * volume;
            output[i + 1] *= headroom * volume;
        }
    }
}
