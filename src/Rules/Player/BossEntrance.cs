namespace Brightloom.Vantra.Battle.Rules.Player;

/// <summary>
/// Nobody misses a boss who arrives: from his mark until he has stood there for a moment, he and the hero are both in the part of
/// the picture that nothing covers, wherever the hero runs. What leaning towards him can't do, a wider picture does.
/// </summary>
internal sealed class BossEntrance(World world, SeenArea seen, ICameraHolder camera)
{
    /// <summary>From his arrival until his health bar has filled.</summary>
    private const float SecondsToMeet = 1.2f;

    private const float SecondsToTurn = 0.7f;
    private const float SecondsToReturn = 2;

    /// <summary>How far before its limit the picture begins to turn, in world units, and to widen, as a share: it never stops with a jerk.</summary>
    private const float Softness = 1.5f, SoftnessOfWidth = 0.1f;

    /// <summary>What the greatest boss covers around his place, with the mark under his feet, and the hero. His landing shakes the picture.</summary>
    private static readonly Vector2 BossBelow = new(3.5f, 2.6f), BossAbove = new(3.5f, 4.9f), Hero = new(1.5f, 1.8f);

    private readonly Query marks = world.With<BossMarker>().Without<DestroyEntityTag>();
    private readonly Query bosses = world.With<LocalTransform>().WithAny<BossTag, BossMarker>().Without<DestroyEntityTag>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();

    /// <summary>Seconds for which he is still to be seen.</summary>
    private float left;

    /// <summary>From 0, the picture is as always, to 1, it keeps to hero and boss.</summary>
    private float attention;

    /// <summary>What all bosses cover. It stays when they fall, so that the picture comes back from there as softly.</summary>
    private (Vector2 Low, Vector2 High) stage;

    /// <param name="wanted">What would be in the middle of the picture if nobody came and the land had no end.</param>
    /// <returns>Where the middle is now.</returns>
    public Vector2 Frame(Vector2 hero, Vector2 wanted, float delta)
    {
        left = marks.IsEmpty ? left - delta : SecondsToMeet;
        attention = Math.Clamp(attention + (left > 0 ? delta / SecondsToTurn : -delta / SecondsToReturn), 0, 1);
        if (attention == 0)
        {
            camera.Widening = 1;
            return seen.Clamp(wanted, seen.Size);
        }

        if (!bosses.IsEmpty)
        {
            stage = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
            foreach (EntityRow boss in bosses)
            {
                Vector2 place = transforms[boss].Point;
                stage = (Vector2.Min(stage.Low, place - BossBelow), Vector2.Max(stage.High, place + BossAbove));
            }
        }

        float share = attention * attention * (3 - (2 * attention));
        Vector2 low = Vector2.Min(stage.Low, hero - Hero), high = Vector2.Max(stage.High, hero + Hero);
        Vector2 size = seen.Size / camera.Widening;
        float covered = seen.Covered / camera.Widening;
        Vector2 needed = (high - low) / (size - new Vector2(0, covered));
        float widening = 1 + Excess(Math.Max(needed.X, needed.Y) - 1, SoftnessOfWidth);
        Vector2 wide = size * widening, half = wide / 2;
        Vector2 middle = seen.Clamp(wanted, wide);
        middle += new Vector2(
            Turn(middle.X, high.X - half.X, low.X + half.X),
            Turn(middle.Y, high.Y + (covered * widening) - half.Y, low.Y + half.Y));

        // Who is seen in the usual picture and in this one is seen in each between them, as place and width go together.
        camera.Widening = float.Lerp(1, widening, share);
        return Vector2.Lerp(seen.Clamp(wanted, size), middle, share);
    }

    /// <summary>The way from a place to between two others.</summary>
    private static float Turn(float from, float least, float most) => Excess(least - from, Softness) - Excess(from - most, Softness);

    /// <summary>What is more than nothing of a value, but without the bend at 0.</summary>
    private static float Excess(float value, float softness) =>
        value <= -softness ? 0 : value >= softness ? value : (value + softness) * (value + softness) / (4 * softness);
}
