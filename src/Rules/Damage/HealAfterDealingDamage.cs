namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>A weapon that heals the hero when its shots hurt somebody.</summary>
public struct HealAfterDealingDamage
{
    /// <summary>Of the hero's full health, each time.</summary>
    public float Percent;

    public int MostPerSalvo;

    private int salvo;
    private int healed;

    /// <summary>Whether it may heal once more in this salvo; if so, that counts.</summary>
    public bool TryHeal(int runningSalvo)
    {
        if (salvo != runningSalvo)
        {
            salvo = runningSalvo;
            healed = 0;
        }

        return healed++ < MostPerSalvo;
    }
}

/// <summary>An item on a weapon: what one of its shots has done in this frame.</summary>
public struct WeaponDamageInflicted
{
    public Entity HitEntity;

    public float Amount;
}

public sealed class HealAfterDealingDamageSystem(World world) : EntitySystem(
    world,
    world.With<HealAfterDealingDamage, Items<WeaponDamageInflicted>>().With<ShotTimer, TeamMarker>(),
    needed: world.With<PlayerTag>())
{
    private readonly Components<HealAfterDealingDamage> healings = world.Of<HealAfterDealingDamage>();
    private readonly Components<Items<WeaponDamageInflicted>> inflicted = world.Of<Items<WeaponDamageInflicted>>();
    private readonly Components<ShotTimer> timers = world.Of<ShotTimer>();
    private readonly Components<TeamMarker> teams = world.Of<TeamMarker>();
    private readonly Components<HitPoints> healths = world.Of<HitPoints>();
    private readonly Components<PlayerTag> players = world.Of<PlayerTag>();

    protected override void OnUpdate()
    {
        foreach (EntityRow weapon in Entities)
        {
            if (teams[weapon].TeamId == TeamId.Player && inflicted[weapon].Count > 0 && healings[weapon].TryHeal(timers[weapon].Salvos))
            {
                healths[players.Only()].Heal(healings[weapon].Percent);
            }
        }
    }
}

public sealed class ClearDamageInflictedBufferSystem(World world)
    : EntitySystem(world, world.With<Items<WeaponDamageInflicted>>())
{
    private readonly Components<Items<WeaponDamageInflicted>> inflicted = world.Of<Items<WeaponDamageInflicted>>();

    protected override void OnUpdate()
    {
        foreach (EntityRow weapon in Entities)
        {
            inflicted[weapon].Clear();
        }
    }
}
