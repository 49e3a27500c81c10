/*
 * Empties the weapons' lists of inflicted damage as the first of the DamageSystems, so that
 * entries don't pile up from frame to frame.
 */
namespace Brightloom.Vantra.Battle.Rules.Damage;

public sealed class ClearDamageInflictedBufferSystem(World world) : EntitySystem(world)
{
    private readonly Query weapons = world.With<Items<WeaponDamageInflicted>>();
    private readonly Components<Items<WeaponDamageInflicted>> inflicted = world.Of<Items<WeaponDamageInflicted>>();

    protected override void OnUpdate()
    {
        foreach (EntityRow weapon in weapons)
        {
            inflicted[weapon].Clear();
        }
    }
}
