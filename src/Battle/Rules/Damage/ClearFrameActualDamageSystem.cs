/*
 * Resets what targets received before DamageOnCollisionSystem runs, so that one frame's damage
 * isn't carried into the next. Targets without any are passed over.
 */
namespace Brightloom.Vantra.Battle.Rules.Damage;

public sealed class ClearFrameActualDamageSystem(World world) : EntitySystem(world)
{
    private readonly Query targets = world.With<FrameReceivedActualDamage>();
    private readonly Components<FrameReceivedActualDamage> received = world.Of<FrameReceivedActualDamage>();

    protected override void OnUpdate()
    {
        foreach (EntityRow target in targets)
        {
            if (received[target].DamageReceived)
            {
                received[target].Reset();
            }
        }
    }
}
