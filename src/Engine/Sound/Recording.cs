namespace Brightloom.Engine.Sound;

/// <summary>A finished sound: left and right in turn, as fine as ears can tell.</summary>
public sealed class Recording(short[] samples)
{
    /// <summary>Moments in a second.</summary>
    public const int Rate = 44100;

    /// <summary>The sample of a sound as loud as 1.</summary>
    public const float Loudest = short.MaxValue;

    public short[] Samples { get; } = samples;

    public int Length => Samples.Length / 2;

    public float Seconds => Length / (float)Rate;
}
