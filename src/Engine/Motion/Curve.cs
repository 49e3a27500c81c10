namespace Brightloom.Engine.Motion;

/// <summary>
/// An authored shape over the time from 0 to 1: sampled once into a table, straight lines in between. Make one from keys,
/// or from a function.
/// </summary>
public sealed class Curve
{
    private const int UsualSamples = 65;
    private readonly float[] samples;

    /// <summary>From a finished table, evenly spread over the time from 0 to 1.</summary>
    public Curve(params ReadOnlySpan<float> samples)
    {
        if (samples.Length < 2)
        {
            throw new ArgumentException($"A curve needs a start and an end, not {samples.Length} samples.");
        }

        foreach (float sample in samples)
        {
            if (!float.IsFinite(sample))
            {
                throw new ArgumentException($"A curve can't hold the value {sample}.");
            }
        }

        this.samples = samples.ToArray();
    }

    public float Last => samples[^1];

    /// <summary>From any function of the time.</summary>
    public static Curve Of(Func<float, float> shape, int samples = UsualSamples)
    {
        float[] table = new float[samples];
        for (int i = 0; i < samples; i++)
        {
            table[i] = shape(i / (samples - 1f));
        }

        return new Curve(table);
    }

    /// <summary>
    /// A smooth line through keys in the order of their times. It turns only at keys, so no value between two keys lies
    /// outside of theirs.
    /// </summary>
    public static Curve Through(params (float Time, float Value)[] keys)
    {
        if (keys.Length < 2)
        {
            throw new ArgumentException($"A curve needs at least two keys, not {keys.Length}.");
        }

        for (int i = 1; i < keys.Length; i++)
        {
            if (!(keys[i].Time > keys[i - 1].Time))
            {
                throw new ArgumentException($"The keys of a curve stand in the order of their times: {keys[i].Time} can't follow {keys[i - 1].Time}.");
            }
        }

        return Of(time => Between(keys, time));
    }

    /// <summary>
    /// Swings around the start and comes to rest there: for a short punch towards the goal.
    /// </summary>
    /// <param name="swings">Turns on the way.</param>
    /// <param name="elasticity">How far it swings beyond the start, from 0 (not at all) to 1.</param>
    public static Curve Punch(int swings = 10, float elasticity = 1) => Of(
        time =>
        {
            float swing = MathF.Sin(time * swings * MathF.PI) * (1 - time);
            return time >= 1 ? 0 : swing < 0 ? swing * elasticity : swing;
        },
        (swings * 16) + 1);

    /// <summary>The value at a time; before 0 it is the first, after 1 the last.</summary>
    public float At(float time)
    {
        float place = time * (samples.Length - 1);
        if (!(place > 0))
        {
            return samples[0];
        }

        if (place >= samples.Length - 1)
        {
            return samples[^1];
        }

        int index = (int)place;
        return samples[index] + ((place - index) * (samples[index + 1] - samples[index]));
    }

    private static float Between((float Time, float Value)[] keys, float time)
    {
        if (time <= keys[0].Time)
        {
            return keys[0].Value;
        }

        int next = Array.FindIndex(keys, key => key.Time >= time);
        if (next < 0)
        {
            return keys[^1].Value;
        }

        (float Time, float Value) from = keys[next - 1];
        (float Time, float Value) to = keys[next];
        float length = to.Time - from.Time;
        float t = (time - from.Time) / length;
        float leaving = Slope(keys, next - 1) * length;
        float arriving = Slope(keys, next) * length;

        // The cubic that meets both keys with the slopes given there.
        float rise = to.Value - from.Value;
        return from.Value + (t * (leaving + (t * ((3 * rise) - (2 * leaving) - arriving + (t * (leaving + arriving - (2 * rise)))))));
    }

    private static float Slope((float Time, float Value)[] keys, int index)
    {
        float before = index == 0 ? Steepness(0) : Steepness(index - 1);
        float after = index == keys.Length - 1 ? before : Steepness(index);

        // Flat where the line turns; otherwise the harmonic mean, which never shoots beyond the next key.
        return before * after <= 0 ? 0 : 2 * before * after / (before + after);

        float Steepness(int from) => (keys[from + 1].Value - keys[from].Value) / (keys[from + 1].Time - keys[from].Time);
    }
}
