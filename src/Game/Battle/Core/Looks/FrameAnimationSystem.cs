/*
 * Chooses the frame that each animated Appearance shows from the time its FrameAnimation has run,
 * round and round.
 */
using Brightloom.Engine.Entities;
using Brightloom.Engine.Entities.Systems;
using Brightloom.Engine.Maths;
using Brightloom.Vantra.Battle.Core.Run;

namespace Brightloom.Vantra.Battle.Core.Looks;

public sealed class FrameAnimationSystem(World world, BattleRandom random) : EntitySystem(world)
{
    private readonly Query animated = world.With<FrameAnimation, Appearance>();
    private readonly Components<FrameAnimation> animations = world.Of<FrameAnimation>();
    private readonly Components<Appearance> looks = world.Of<Appearance>();
    private Rng rng = random.Next();

    protected override void OnUpdate()
    {
        foreach (Row row in animated)
        {
            // Taken by reference, so that the changes to Time and BeginsAnywhere reach the stored
            // component.
            ref FrameAnimation animation = ref animations[row];
            float length = animation.Count * animation.Period;
            if (animation.BeginsAnywhere)
            {
                animation.BeginsAnywhere = false;
                animation.Time = rng.NextFloat(0, length);
            }

            // With Start 4, Count 3 and Period 0.1, a Time of 0.45 gives 4 + 4 % 3 = 5. Count must
            // not be zero, or the remainder throws.
            looks[row].Frame = animation.Start + ((int)(animation.Time / animation.Period) % animation.Count);
            animation.Time += Delta;
        }
    }
}
