namespace Brightloom.Vantra.Battle.Rules.Weapons;

/// <summary>How a weapon chooses where to shoot.</summary>
public enum AimKind
{
    /// <summary>Somebody else writes the weapon's <see cref="Target"/>.</summary>
    None,

    /// <summary>The nearest enemy in range.</summary>
    NearestEnemy,

    /// <summary>The enemy in range that is nearest to some point within the radius.</summary>
    RandomEnemy,

    /// <summary>The nearest enemy within an angle around the hero's facing; the range doesn't matter.</summary>
    EnemyInFront,

    /// <summary>The hero himself; so do enemies.</summary>
    Hero,

    /// <summary>Points on a circle around the hero, each an angle further than the one before.</summary>
    AroundHero,

    /// <summary>Any point within the radius around the hero.</summary>
    NearHero,

    /// <summary>Points near one that circles the hero.</summary>
    CirclingHero,

    /// <summary>Any direction, or one of those that lie an angle apart.</summary>
    AnyDirection,

    /// <summary>Where the hero looks.</summary>
    HeroFacing,

    /// <summary>Where the weapon's owner rushes.</summary>
    OwnersRush,

    /// <summary>Where the weapon itself points, turned by an angle.</summary>
    OwnAngle,
}
