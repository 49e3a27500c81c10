/*
 * Turns the hits that a weapon's shots have dealt into healing for the hero, up to a limit per
 * salvo. Hits lie as WeaponDamageInflicted items on the weapon; HealAfterDealingDamageSystem only
 * looks whether there are some, and ClearDamageInflictedBufferSystem empties the lists. The
 * clearing therefore has to run after the healing, or the hits would be lost, and before the next
 * frame's hits, or old ones would heal again.
 */
namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>A weapon that heals the hero when its shots hurt somebody.</summary>
public struct HealAfterDealingDamage
{
    /// <summary>Of the hero's full health, each time.</summary>
    public float Percent;

    public int MostPerSalvo;

    private int salvo;
    /// <summary>
    /// Counts the calls of TryHeal in the current salvo, refused ones included.
    /// </summary>
    private int healed;

    /// <summary>Whether it may heal once more in this salvo; if so, that counts.</summary>
    public bool TryHeal(int runningSalvo)
    {
        // A new salvo number gives the full allowance back; nothing else does.
        if (salvo != runningSalvo)
        {
            salvo = runningSalvo;
            healed = 0;
        }

        // Compares first and counts afterwards: with MostPerSalvo at 2, the calls see 0, 1 and 2
        // and return true, true and false. At 0 it never heals.
        return healed++ < MostPerSalvo;
    }
}

/// <summary>An item on a weapon: what one of its shots has done in this frame.</summary>
public struct WeaponDamageInflicted
{
    public Entity HitEntity;

    public float Amount;
}

public sealed class HealAfterDealingDamageSystem : EntitySystem
{
    private readonly Query weapons;
    private readonly Components<HealAfterDealingDamage> healings;
    private readonly Components<Items<WeaponDamageInflicted>> inflicted;
    private readonly Components<ShotTimer> timers;
    private readonly Components<TeamMarker> teams;
    private readonly Components<HitPoints> healths;
    private readonly Components<PlayerTag> players;

    public HealAfterDealingDamageSystem(World world)
        : base(world)
    {
        weapons = world.With<HealAfterDealingDamage, Items<WeaponDamageInflicted>>().With<ShotTimer, TeamMarker>();
        healings = world.Of<HealAfterDealingDamage>();
        inflicted = world.Of<Items<WeaponDamageInflicted>>();
        timers = world.Of<ShotTimer>();
        teams = world.Of<TeamMarker>();
        healths = world.Of<HitPoints>();
        players = world.Of<PlayerTag>();
        Require<PlayerTag>();
        Require(weapons);
    }

    protected override void OnUpdate()
    {
        foreach (EntityRow weapon in weapons)
        {
            // TryHeal has to stand last, because asking it uses up one heal of the salvo. However
            // many hits the list holds, the weapon heals once per update.
            if (teams[weapon].TeamId == TeamId.Player && inflicted[weapon].Count > 0 && healings[weapon].TryHeal(timers[weapon].Salvos))
            {
                healths[players.Only()].Heal(healings[weapon].Percent);
            }
        }
    }
}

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
