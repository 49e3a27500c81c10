/*
 * Translates each boss's pose into tension, animation, visibility, a trail while he is hidden, and
 * height during a jump. OnUpdate first advances one heap clock for all bosses, then goes through
 * them, recording new trail entities in a command buffer that is played after the loop. Last come
 * the signs: each climbs to the boss it hangs on through BossOf and is seen only while that boss
 * warns.
 */
using Brightloom.Engine.Drawing;

namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>On a sign that hangs on a boss: it is seen while he gets ready.</summary>
public struct SeenBeforeRush;

/// <summary>
/// Lets bosses show what they are up to: they crouch and glow before they strike, jump high and dig under the cloth.
/// </summary>
public sealed class ShowBossesSystem(World world, IPictures pictures) : EntitySystem(
    world, world.With<BossStates, Appearance, BodyLanguage>().With<AnimationStates, FrameAnimation>().With<LocalTransform>())
{
    private const float SecondsToTense = 0.8f;
    private const float SecondsToRelax = 0.15f;

    /// <summary>A giant that is squashed like a creep would look soft.</summary>
    private const float MostTension = 0.5f;

    private const float JumpHeight = 3.5f;

    /// <summary>Of a jump on the spot, which ends when his warning does.</summary>
    private const float HopSeconds = 0.45f;

    private const float SecondsPerHeap = 0.07f;
    /// <summary>
    /// A stitch comes with each third heap, thus about every 0.21 seconds.
    /// </summary>
    private const int HeapsPerStitch = 3;

    private static readonly Color Earth = Color.Hex("#6E5CB0");
    private static readonly Color Thread = Color.Hex("#CFE0FF");

    private readonly Template heap = new Template("heap")
        .With(Appearance.Of(pictures.Frames("Effects/puff"), 1.9f) with { IsFlat = true })
        .With(new LookChange(0.6f) { FromSize = 0.5f, FromTint = Earth, ToTint = Earth.Fade(0), EndsEntity = true });

    /// <summary>He sews himself along.</summary>
    private readonly Template stitch = new Template("stitch")
        .With(Appearance.Of(pictures.Frames("Effects/stitch"), 0.8f) with { IsFlat = true })
        .With(new LookChange(1.8f) { FromTint = Thread, ToTint = Thread.Fade(0), EndsEntity = true });

    private readonly Query signs = world.With<SeenBeforeRush, Appearance, FrameAnimation>();
    private readonly Components<BossStates> bosses = world.Of<BossStates>();
    private readonly Components<JumpAndActivateWeaponState> jumps = world.Of<JumpAndActivateWeaponState>();
    private readonly Components<Appearance> looks = world.Of<Appearance>();
    private readonly Components<BodyLanguage> bodies = world.Of<BodyLanguage>();
    private readonly Components<AnimationStates> states = world.Of<AnimationStates>();
    private readonly Components<FrameAnimation> animations = world.Of<FrameAnimation>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    /// <summary>
    /// Clock and counter are shared, so bosses that are hidden at the same time lay their heaps in
    /// the same frames.
    /// </summary>
    private float nextHeap;
    private int heaps;

    protected override void OnUpdate()
    {
        nextHeap -= Delta;
        bool isHeaping = nextHeap <= 0;
        if (isHeaping)
        {
            // Set anew and not added to, so a long frame gives one heap and no backlog.
            nextHeap = SecondsPerHeap;
            heaps++;
        }

        CommandBuffer commands = World.CreateBuffer();
        foreach (EntityRow boss in Entities)
        {
            BossPose pose = bosses[boss].Pose;
            // Taken by reference, so that the next line writes into the component itself.
            ref float tension = ref bodies[boss].Tension;
            // The seconds are for a full tension of 1. With the limit of 0.5 he is tense after 0.4
            // seconds of warning and loose again after 0.075.
            tension = Math.Clamp(tension + (pose == BossPose.Warning ? Delta / SecondsToTense : -Delta / SecondsToRelax), 0, MostTension);
            states[boss].SwitchTo(StateOf(pose), ref animations[boss]);
            looks[boss].IsHidden = pose == BossPose.Hidden;
            if (pose == BossPose.Hidden && isHeaping)
            {
                // Only the point is taken over, so the heap stays where he was and does not follow
                // him.
                LocalTransform place = LocalTransform.AtPoint(transforms[boss].Point);
                commands.Add(commands.Create(heap), place);
                if (heaps % HeapsPerStitch == 0)
                {
                    commands.Add(commands.Create(stitch), place);
                }
            }

            if (jumps.Has(boss))
            {
                float share = ShareOfJump(jumps[boss]);
                // A parabola: 0 at both ends and the full 3.5 at half the jump. At a share of 0.25
                // it gives 3.5 * 0.75, about 2.6.
                looks[boss].Lift = JumpHeight * 4 * share * (1 - share);
            }
        }

        commands.Play();
        foreach (EntityRow sign in signs)
        {
            // A sign with no boss above it stays visible, since TryGet then fails.
            bool isHidden = bosses.TryGet(BossOf(sign), out BossStates boss) && boss.Pose != BossPose.Warning;
            looks[sign].IsHidden = isHidden;
            // Held at 0 while hidden, so that the next warning plays the sign from its beginning.
            animations[sign].Time = isHidden ? 0 : animations[sign].Time;
        }
    }

    /// <summary>
    /// Hidden and all other poses fall back to Idle.
    /// </summary>
    private static AnimationState StateOf(BossPose pose) => pose switch
    {
        BossPose.Warning => AnimationState.Warn,
        BossPose.Attacking => AnimationState.Attack,
        _ => AnimationState.Idle,
    };

    /// <summary>
    /// A jump with a duration brings its own share. One without is timed to land as PauseBefore
    /// runs out: with a pause of 1 second the share is 0 until 0.55, 0.5 at 0.775 and 1 from 1
    /// second on.
    /// </summary>
    private static float ShareOfJump(in JumpAndActivateWeaponState jump) => jump.Duration > 0
        ? jump.Flown
        : Math.Clamp((jump.Time - jump.Jump.PauseBefore + HopSeconds) / HopSeconds, 0, 1);

    /// <summary>
    /// Begins with the part itself, then climbs from parent to parent. Gives Entity.None when no
    /// boss is on the way up.
    /// </summary>
    private Entity BossOf(Entity part)
    {
        while (part != Entity.None && !bosses.Has(part))
        {
            part = World.ParentOf(part);
        }

        return part;
    }
}
