namespace Brightloom.Vantra.Battle.Rules.Bosses;

/// <summary>On a weapon or a sign that belongs to a boss's state.</summary>
public struct BossStateWeapon
{
    public Entity Boss;
}

/// <summary>Gives bosses what they fight with in a state. It takes their strength and their wave, and never outlives them.</summary>
public sealed class StateWeapons(World world)
{
    private readonly Query all = world.With<BossStateWeapon>();
    private readonly Components<BossStateWeapon> owners = world.Of<BossStateWeapon>();
    private readonly Components<DamageAmount> damages = world.Of<DamageAmount>();
    private readonly Components<WaveId> waves = world.Of<WaveId>();

    /// <summary>The boss carries it.</summary>
    public void TakeUp(Entity boss, Template? weapon, CommandBuffer commands)
    {
        if (weapon is not null)
        {
            commands.Attach(Create(boss, weapon, commands), boss);
        }
    }

    /// <summary>It lies where it is put.</summary>
    public Entity PutAt(Entity boss, Template? weapon, Vector2 point, CommandBuffer commands)
    {
        if (weapon is null)
        {
            return Entity.None;
        }

        Entity created = Create(boss, weapon, commands);
        commands.Add(created, LocalTransform.AtPoint(point));
        commands.Add(created, damages[boss]);
        commands.Add(created, new ShotWaveNumber { Value = waves[boss].Number });
        commands.Add(created, new DestroyWith { Entity = boss });
        return created;
    }

    /// <summary>Shots on their way fly on.</summary>
    public void PutDown(Entity boss, CommandBuffer commands)
    {
        foreach (EntityRow weapon in all)
        {
            if (owners[weapon].Boss == boss)
            {
                commands.Add(weapon, default(DestroyEntityTag));
            }
        }
    }

    private static Entity Create(Entity boss, Template template, CommandBuffer commands)
    {
        Entity weapon = commands.Create(template);
        commands.Add(weapon, new BossStateWeapon { Boss = boss });
        commands.Add(weapon, default(KillWithBoss));
        return weapon;
    }
}
