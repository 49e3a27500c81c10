/*
 * Drives each LookChange from its first size and tint to its last, writing both into Appearance,
 * and then removes it, with its entity if so wished, through buffers of BeginFrame.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;

namespace Brightloom.Vantra.Battle.Show.Looks;

public sealed class LookChangeSystem(World world) : EntitySystem(world)
{
    private readonly Query changing = world.With<LookChange, Appearance>();
    private readonly Components<LookChange> changes = world.Of<LookChange>();
    private readonly Components<Appearance> looks = world.Of<Appearance>();
    private readonly BeginFrame beginFrame = world.Systems.Get<BeginFrame>();

    protected override void OnUpdate()
    {
        foreach (EntityRow row in changing)
        {
            ref LookChange change = ref changes[row];
            // With Delay 1 and Seconds 2, an Elapsed of 0.5 gives 0, 2 gives 0.5 and 3 gives 1.
            // Without a length it is finished at once, whatever the delay.
            float share = change.Seconds > 0 ? Math.Clamp((change.Elapsed - change.Delay) / change.Seconds, 0, 1) : 1;
            looks[row].Stretch = new Vector2(float.Lerp(change.FromSize, change.ToSize, Easing.At(change.Growth, share)));
            // The tint follows the plain share; only the size is eased.
            looks[row].Tint = Color.Mix(change.FromTint, change.ToTint, share);
            change.Elapsed += Delta;
            if (share < 1)
            {
                continue;
            }

            beginFrame.CreateBuffer().Remove<LookChange>(row);
            if (change.EndsEntity)
            {
                beginFrame.CreateBuffer().Add(row, new DestroyEntityTag { SkipAnimation = true, DoNotProduceDrops = true });
            }
        }
    }
}
