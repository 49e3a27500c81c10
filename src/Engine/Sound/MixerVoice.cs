namespace Brightloom.Engine.Sound;

/// <summary>
/// One sound within the <see cref="Mixer"/>. The game sets what it wants on its thread, the sound device's thread follows
/// it gently, so that no change clicks.
/// </summary>
internal sealed class MixerVoice(LibrarySound sound, bool loops) : IVoice
{
    private const float GentleSeconds = 0.006f;

    // Below this share a voice that fades counts as silent.
    private const float Silence = 0.001f;

    // An effect that begins later than this after what it belongs to disturbs; music may take its time.
    private const float LatestStart = 0.12f;

    private volatile bool isPlaying = true;
    private volatile bool isPaused;
    private volatile bool isStopped;
    private float fadeSeconds = GentleSeconds;
    private float loudness = -1;
    private double position;
    private float waited;

    public LibrarySound Sound { get; } = sound;

    public bool Loops { get; } = loops;

    public bool IsPlaying => isPlaying && !isStopped;

    /// <summary>Its place in the mixer can't be given away yet.</summary>
    public bool IsHeard => isPlaying;

    public float Volume { get; set; } = 1;

    public float Pitch { get; set; } = 1;

    public float Pan { get; set; }

    /// <summary>Seconds of the sound that are over.</summary>
    public float Passed => (float)(Volatile.Read(ref position) / Recording.Rate);

    public void Pause() => isPaused = true;

    public void Resume() => isPaused = false;

    public void Stop(float fadeSeconds = 0)
    {
        if (!isStopped)
        {
            this.fadeSeconds = Math.Max(fadeSeconds, GentleSeconds);
            isStopped = true;
        }
    }

    /// <summary>Adds its next moments, left and right in turn; on the sound device's thread.</summary>
    public void AddTo(Span<float> output)
    {
        if (Sound.Recording is not { } recording)
        {
            // It is still being made, or was just taken out of memory.
            waited += output.Length / 2f / Recording.Rate;
            isPlaying = !isStopped && Sound.Failure is null && position == 0 && (Loops || waited < LatestStart);
            return;
        }

        if (recording.Length == 0)
        {
            // Nothing of it can be heard, such as a score of volume 0.
            isPlaying = false;
            return;
        }

        bool fades = isStopped || isPaused;
        float goal = fades ? 0 : Volume;
        loudness = loudness < 0 ? goal : loudness;
        (float right, float left) = MathF.SinCos((Math.Clamp(Pan, -1, 1) + 1) * MathF.PI / 4);
        left *= MathF.Sqrt(2) / Recording.Loudest;
        right *= MathF.Sqrt(2) / Recording.Loudest;

        // Falls to a thousandth, which is seven times the natural measure, within the wanted time.
        float follow = 1 - MathF.Exp(-7 / ((isStopped ? fadeSeconds : GentleSeconds) * Recording.Rate));
        short[] samples = recording.Samples;
        int length = recording.Length;
        double speed = Math.Clamp(Pitch, 0.1f, 8);
        double at = position;
        for (int i = 0; i < output.Length && !(fades && loudness < Silence); i += 2)
        {
            int index = (int)at;
            int next = index + 1 < length ? index + 1 : Loops ? 0 : index;
            float between = (float)(at - index);
            loudness += (goal - loudness) * follow;
            output[i] += Mix(samples[index * 2], samples[next * 2], between) * loudness * left;
            output[i + 1] += Mix(samples[(index * 2) + 1], samples[(next * 2) + 1], between) * loudness * right;
            at += speed;
            if (at >= length)
            {
                if (!Loops)
                {
                    isPlaying = false;
                    break;
                }

                at -= length;
            }
        }

        Volatile.Write(ref position, at);
        if (isStopped && loudness < Silence)
        {
            isPlaying = false;
        }
    }

    private static float Mix(float from, float to, float share) => from + ((to - from) * share);
}
