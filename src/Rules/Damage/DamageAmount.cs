namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>How much an entity hurts whoever of the other side it touches.</summary>
public struct DamageAmount
{
    public float BaseValue;

    public float Multiplier;

    /// <summary>Hurts once for as long as the touch lasts, otherwise again and again.</summary>
    public bool OncePerCollision;

    public readonly float Value => BaseValue * Multiplier;
}

/// <summary>The luck of a shot itself, which adds to the hero's. It needs an <see cref="EntityRandom"/>.</summary>
public struct CriticalHitChance
{
    /// <summary>From 0 to 1.</summary>
    public float Chance;

    /// <summary>Added to the factor of 2 that every critical hit has.</summary>
    public float Multiplier;
}

/// <summary>The kind of damage dealt; without it, that of projectiles.</summary>
public struct DamageMarker
{
    public DamageType Type;
}

public enum DamageType
{
    Melee,
    Projectile,
}

public struct MainWeaponShotTag;

/// <summary>Settles how much a touch will hurt: luck, and the bonuses of the hero's stats.</summary>
internal sealed class HitRoll(World world, StatModifiers modifiers)
{
    private readonly Components<DamageAmount> amounts = world.Of<DamageAmount>();
    private readonly Components<CriticalHitChance> criticalHits = world.Of<CriticalHitChance>();
    private readonly Components<EntityRandom> randoms = world.Of<EntityRandom>();
    private readonly Components<MainWeaponShotTag> mainWeaponShots = world.Of<MainWeaponShotTag>();
    private readonly Components<EnemyTag> enemies = world.Of<EnemyTag>();
    private readonly Components<EliteEnemyTag> elites = world.Of<EliteEnemyTag>();
    private readonly Components<BossTag> bosses = world.Of<BossTag>();

    public void Roll(Entity dealer, Entity target, ref DamagingCollision collision)
    {
        amounts.TryGet(dealer, out DamageAmount amount);
        float damage = amount.Value;
        if (randoms.Has(dealer))
        {
            ref Rng rng = ref randoms[dealer].Value;
            if (criticalHits.TryGet(dealer, out CriticalHitChance critical)
                && rng.NextFloat() < critical.Chance + modifiers.Get(ModifierType.CritChance))
            {
                collision.Critical = true;
                damage *= 2 + critical.Multiplier + modifiers.Get(ModifierType.CritMultiplier);
            }

            collision.InstantKill = enemies.Has(target) && !bosses.Has(target)
                && rng.NextFloat() < modifiers.Get(ModifierType.InstantKillChance);
        }

        bool isMainWeapon = mainWeaponShots.Has(dealer);
        if (elites.Has(target) && !bosses.Has(target))
        {
            damage *= 1 + modifiers.Get(ModifierType.AttackDamageToElite);
            if (isMainWeapon)
            {
                damage *= 1 + modifiers.Get(ModifierType.AttackDamageToElite, isWeapon: true);
            }
        }

        if (isMainWeapon)
        {
            damage *= 1 + modifiers.Get(ModifierType.AttackDamage, isWeapon: true);
        }

        collision.Damage = damage;
        collision.DamageOncePerCollision = amount.OncePerCollision;
    }
}
