/*
 * Flags the damaging collisions that dealers hold at this moment as outdated, without removing
 * them.
 */
namespace Brightloom.Vantra.Battle.Rules.Damage;

public sealed class MarkOutdatedCollisionsSystem(World world) : EntitySystem(world)
{
    private readonly Query dealers = world.With<Items<DamagingCollision>>();
    private readonly Components<Items<DamagingCollision>> collisions = world.Of<Items<DamagingCollision>>();

    protected override void OnUpdate()
    {
        foreach (EntityRow dealer in dealers)
        {
            // Taken by reference, so that the flag lands in the stored item and not in a copy.
            foreach (ref DamagingCollision collision in collisions[dealer])
            {
                collision.Outdated = true;
            }
        }
    }
}
