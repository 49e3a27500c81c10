namespace Brightloom.Engine.Sound;

/// <summary>A finished sound: left and right in turn, from -1 to 1.</summary>
public sealed class Recording(float[] samples)
{
    /// <summary>Moments in a second.</summary>
    public const int Rate = 44100;

    public float[] Samples { get; } = samples;

    public int Length => Samples.Length / 2;

    public float Seconds => Length / (float)Rate;
}
