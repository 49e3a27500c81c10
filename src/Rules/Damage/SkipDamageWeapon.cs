namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>Hurts each entity it touches only once in a while.</summary>
public struct SkipDamageWeapon
{
    /// <summary>Seconds between two hits.</summary>
    public float Delay;
}

/// <summary>An item on whoever was hit: for a while, the same one can't hurt it again.</summary>
public struct SkipDamageFor
{
    /// <summary>Seconds left.</summary>
    public float Timer;

    public Entity From;
}

/// <summary>After a hit by a <see cref="SkipDamageWeapon"/>, protects the one who was hit from the next.</summary>
public sealed class SkipDamageWeaponSystem(World world)
    : EntitySystem(world, world.With<Items<DamagingCollision>, SkipDamageWeapon>().Without<DestroyEntityTag>())
{
    private readonly Components<Items<DamagingCollision>> collisions = world.Of<Items<DamagingCollision>>();
    private readonly Components<SkipDamageWeapon> weapons = world.Of<SkipDamageWeapon>();
    private readonly Components<Items<SkipDamageFor>> skips = world.Of<Items<SkipDamageFor>>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();

    protected override void OnUpdate()
    {
        CommandBuffer commands = endSimulation.CreateBuffer();
        foreach (EntityRow dealer in Entities)
        {
            foreach (ref DamagingCollision collision in collisions[dealer])
            {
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

public sealed class ClearSkipDamageBufferSystem(World world) : EntitySystem(world, world.With<Items<SkipDamageFor>>())
{
    private readonly Components<Items<SkipDamageFor>> skips = world.Of<Items<SkipDamageFor>>();

    protected override void OnUpdate()
    {
        foreach (EntityRow target in Entities)
        {
            Items<SkipDamageFor> timers = skips[target];
            for (int i = timers.Count - 1; i >= 0; i--)
            {
                timers[i].Timer -= Delta;
                if (timers[i].Timer <= 0)
                {
                    timers.RemoveAt(i);
                }
            }
        }
    }
}
