namespace Brightloom.Engine.Motion;

/// <summary>The values of the named easings: 0 at the start, 1 at the goal, some go past it in between.</summary>
public static class Easing
{
    /// <param name="time">From 0 to 1; what lies outside counts as the nearer end.</param>
    public static float At(this Ease ease, float time)
    {
        // The ends are exact whatever the rounding on the way.
        if (time <= 0)
        {
            return 0;
        }

        if (time >= 1)
        {
            return 1;
        }

        if (ease is Ease.Linear or >= Ease.Flash)
        {
            return time;
        }

        // Each family is written once, as its "In"; "Out" is that turned around, "InOut" one half of each.
        (int family, int direction) = Math.DivRem((int)ease - (int)Ease.InSine, 3);
        Ease shape = Ease.InSine + (family * 3);
        return direction switch
        {
            0 => In(shape, time),
            1 => 1 - In(shape, 1 - time),
            _ => time < 0.5f ? In(shape, time * 2) / 2 : 1 - (In(shape, 2 - (time * 2)) / 2),
        };
    }

    private static float In(Ease shape, float t) => shape switch
    {
        Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
        Ease.InQuad => t * t,
        Ease.InCubic => t * t * t,
        Ease.InQuart => t * t * t * t,
        Ease.InQuint => t * t * t * t * t,
        Ease.InExpo => MathF.Pow(2, 10 * (t - 1)) - (0.001f * (1 - t)),
        Ease.InCirc => 1 - MathF.Sqrt(1 - (t * t)),
        Ease.InElastic => -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * MathF.Tau / 0.3f),
        Ease.InBack => t * t * ((2.7f * t) - 1.7f),
        Ease.InBounce => 1 - Bounce(1 - t),
        _ => throw new ArgumentOutOfRangeException(nameof(shape), shape, "There is no such easing."),
    };

    /// <summary>A ball that falls on the goal and jumps three times, each time half as long.</summary>
    private static float Bounce(float t)
    {
        const float Fall = 4 / 11f;
        float center = t < Fall ? 0 : t < 2 * Fall ? 1.5f * Fall : t < 2.5f * Fall ? 2.25f * Fall : 2.625f * Fall;
        float floor = t < Fall ? 0 : t < 2 * Fall ? 0.75f : t < 2.5f * Fall ? 0.9375f : 0.984375f;
        float fromCenter = (t - center) / Fall;
        return floor + (fromCenter * fromCenter);
    }
}
