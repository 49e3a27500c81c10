namespace Brightloom.Engine.Sound;

/// <summary>How loud a sound is from its beginning to its end.</summary>
/// <param name="Seconds">Its length.</param>
/// <param name="Peaks">The loudest moment of each part, from 0 to 1.</param>
public sealed record SoundShape(float Seconds, float[] Peaks)
{
    internal static SoundShape Of(Recording recording, int parts)
    {
        float[] peaks = new float[parts];
        for (int i = 0; i < recording.Samples.Length; i++)
        {
            ref float peak = ref peaks[(long)i * parts / recording.Samples.Length];
            peak = Math.Max(peak, MathF.Abs(recording.Samples[i] / Recording.Loudest));
        }

        return new SoundShape(recording.Seconds, peaks);
    }
}
