using Brightloom.Engine.Entities;
using Brightloom.Engine.Entities.Systems;

namespace Brightloom.Vantra.Battle.Rules.Damage;

public sealed class ClearDamageInflictedBufferSystem(World world) : EntitySystem(world)
{
    private readonly Query weapons = world.With<Items<WeaponDamageInflicted>>();
    private readonly Components<Items<WeaponDamageInflicted>> inflicted = world.Of<Items<WeaponDamageInflicted>>();

    protected override void OnUpdate()
    {
        foreach (Row weapon in weapons)
        {
            inflicted[weapon].Clear();
        }
    }
}
