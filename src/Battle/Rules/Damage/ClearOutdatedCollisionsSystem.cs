/*
 * Drops touches flagged Outdated from each dealer's list before DamageOnCollisionSystem has its
 * turn in the same group.
 */
namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>Forgets touches that have ended.</summary>
public sealed class ClearOutdatedCollisionsSystem(World world) : EntitySystem(world)
{
    private readonly Query dealers = world.With<Items<DamagingCollision>>();
    private readonly Components<Items<DamagingCollision>> collisions = world.Of<Items<DamagingCollision>>();

    protected override void OnUpdate()
    {
        foreach (EntityRow dealer in dealers)
        {
            Items<DamagingCollision> touches = collisions[dealer];
            // Backwards, because RemoveAt moves later items down: going forwards would skip the
            // one after each removed touch.
            for (int i = touches.Count - 1; i >= 0; i--)
            {
                if (touches[i].Outdated)
                {
                    touches.RemoveAt(i);
                }
            }
        }
    }
}
