namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>Shows some frames of a <see cref="Appearance"/> one after the other.</summary>
public struct FrameAnimation
{
    public int Start;

    public int Count;

    /// <summary>Seconds that each frame is shown.</summary>
    public float Period;

    /// <summary>Seconds before the next frame in which it already shines through; 0 for a hard change.</summary>
    public float Fade;

    /// <summary>After the last frame the entity is hidden; otherwise the first follows.</summary>
    public bool PlaysOnce;

    public float Time;

    /// <summary>Each entity begins at another frame, so that a crowd doesn't walk in step.</summary>
    public bool BeginsAnywhere;
}

public sealed class FrameAnimationSystem(World world) : EntitySystem(world, world.With<FrameAnimation, Appearance>())
{
    private readonly Components<FrameAnimation> animations = world.Of<FrameAnimation>();
    private readonly Components<Appearance> looks = world.Of<Appearance>();

    // Not one of the battle's: it must go the same way when nobody looks.
    private Rng rng = new(1);

    protected override void OnUpdate()
    {
        foreach (EntityRow row in Entities)
        {
            ref FrameAnimation animation = ref animations[row];
            float length = animation.Count * animation.Period;
            if (animation.BeginsAnywhere)
            {
                animation.BeginsAnywhere = false;
                animation.Time = rng.NextFloat(0, length);
            }

            Show(animation, (int)(animation.Time / animation.Period), ref looks[row]);
            animation.Time += Delta;
        }
    }

    private static void Show(in FrameAnimation animation, int step, ref Appearance look)
    {
        if (animation.PlaysOnce && step >= animation.Count)
        {
            look.IsHidden = true;
            return;
        }

        look.Frame = animation.Start + (step % animation.Count);
        if (animation.Fade > 0)
        {
            float rest = ((step + 1) * animation.Period) - animation.Time;
            look.NextFrame = animation.Start + ((step + 1) % animation.Count);
            look.NextOpacity = Math.Max(0, 1 - (rest / animation.Fade));
        }
    }
}
