/*
 * Walks through the damaging collisions of dealers with a SkipDamageWeapon and gives each target
 * not yet protected from that dealer a SkipDamageFor item. IsSkipped answers from those items,
 * both for this loop and for other rules that ask before dealing damage.
 */
namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>After a hit by a <see cref="SkipDamageWeapon"/>, protects the one who was hit from the next.</summary>
public sealed class SkipDamageWeaponSystem(World world) : EntitySystem(world)
{
    private readonly Query dealers = world.With<Items<DamagingCollision>, SkipDamageWeapon>().Without<DestroyEntityTag>();
    private readonly Components<Items<DamagingCollision>> collisions = world.Of<Items<DamagingCollision>>();
    private readonly Components<SkipDamageWeapon> weapons = world.Of<SkipDamageWeapon>();
    private readonly Components<Items<SkipDamageFor>> skips = world.Of<Items<SkipDamageFor>>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();

    protected override void OnUpdate()
    {
        CommandBuffer commands = endSimulation.CreateBuffer();
        foreach (EntityRow dealer in dealers)
        {
            foreach (ref DamagingCollision collision in collisions[dealer])
            {
                // Without this check, a lasting touch would append a fresh item with the full
                // Delay on every update, and the protection would not run out while the touch goes
                // on.
                if (!IsSkipped(collision.HitEntity, dealer))
                {
                    commands.Append(collision.HitEntity, new SkipDamageFor { Timer = weapons[dealer].Delay, From = dealer });
                }
            }
        }
    }

    /// <summary>Whether the damage of one entity to another is held back at the moment.</summary>
    internal bool IsSkipped(Entity target, Entity dealer)
    {
        // A target without a list of skips is not protected. The timer isn't looked at: an item
        // protects for as long as it is in the list.
        if (skips.Has(target))
        {
            foreach (ref SkipDamageFor skip in skips[target])
            {
                if (skip.From == dealer)
                {
                    return true;
                }
            }
        }

        return false;
    }
}
