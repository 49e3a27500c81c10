namespace Brightloom.Vantra.Battle.Rules.Weapons;

/// <summary>What <see cref="AimSystem"/> follows to find the weapon's <see cref="Target"/>. Angles are in radians.</summary>
public struct Aim
{
    public AimKind Kind;

    public float Angle;

    /// <summary>The first of the directions that lie an angle apart.</summary>
    public float FirstAngle;

    public float Radius;

    /// <summary>How far from the circling point it may be.</summary>
    public float Scatter;

    /// <summary>Radians a second that the circling point makes.</summary>
    public float Turn;
}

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

/// <summary>
/// Finds a <see cref="Target"/> for every weapon in the way its <see cref="Aim"/> says, in the frame in which it shoots: a
/// target chosen earlier would lie behind a hero who runs.
/// </summary>
public sealed class AimSystem(World world, StatModifiers modifiers) : EntitySystem(
    world,
    world.With<Aim, Target, Weapon>().With<ShotTimer, Muzzle>()
        .With<WorldTransform, TeamMarker, EntityRandom>().Without<DestroyEntityTag>(),
    needed: world.With<PlayerData>())
{
    private readonly Query following = world.With<SyncTarget, Target, ShotTimer>();
    private readonly EnemySearch enemies = new(world);
    private readonly Components<Aim> aims = world.Of<Aim>();
    private readonly Components<Target> targets = world.Of<Target>();
    private readonly Components<Weapon> weapons = world.Of<Weapon>();
    private readonly Components<ShotTimer> timers = world.Of<ShotTimer>();
    private readonly Components<Muzzle> muzzles = world.Of<Muzzle>();
    private readonly Components<WorldTransform> places = world.Of<WorldTransform>();
    private readonly Components<TeamMarker> teams = world.Of<TeamMarker>();
    private readonly Components<EntityRandom> randoms = world.Of<EntityRandom>();
    private readonly Components<PushInDirection> rushes = world.Of<PushInDirection>();
    private readonly Components<SyncTarget> leaders = world.Of<SyncTarget>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();
    private bool areEnemiesKnown;

    protected override void OnUpdate()
    {
        areEnemiesKnown = false;
        foreach (EntityRow weapon in Entities)
        {
            if (timers[weapon].IsDue(Delta))
            {
                Choose(weapon);
            }
        }

        foreach (EntityRow follower in following)
        {
            if (timers[follower].IsDue(Delta))
            {
                Follow(leaders[follower].Leader, ref targets[follower]);
            }
        }
    }

    private void Follow(Entity leader, ref Target target)
    {
        if (Entities.Contains(leader))
        {
            if (!timers[leader].IsDue(Delta))
            {
                Choose(leader);
            }

            target = targets[leader];
        }
    }

    private void Choose(Entity weapon)
    {
        if (!areEnemiesKnown)
        {
            areEnemiesKnown = true;
            enemies.Refresh();
        }

        ref Target target = ref targets[weapon];
        ref Aim aim = ref aims[weapon];
        Vector2 place = places[weapon].Point;
        ref PlayerData hero = ref players.Single();
        switch (aim.Kind)
        {
            case AimKind.NearestEnemy:
                target.Entity = enemies.FindNearest(place, place, weapons[weapon].Range);
                break;
            case AimKind.RandomEnemy:
                Vector2 near = place + randoms[weapon].Value.PointInCircle(aim.Radius);
                target.Entity = enemies.FindNearest(near, place, weapons[weapon].Range);
                break;
            case AimKind.EnemyInFront when hero.Orientation != Vector2.Zero:
                target.Entity = enemies.FindInFront(place, hero.Orientation.Direction(), aim.Angle);
                break;
            case AimKind.Hero:
                target.Entity = players.Only();
                break;
            case AimKind.AroundHero:
                Vector2 beyond = (hero.Position - place).Direction();
                Vector2 first = beyond == Vector2.Zero ? Vector2.UnitX : beyond;
                target.Point = hero.Position + (first.Turned(aim.Angle * timers[weapon].ShotsInSalvo) * aim.Radius * Reach(weapon));
                break;
            case AimKind.NearHero:
                target.Point = hero.Position + (randoms[weapon].Value.PointInCircle(aim.Radius) * Reach(weapon));
                break;
            case AimKind.CirclingHero:
                float angle = aim.Angle + (float)(aim.Turn * World.Now % Math.Tau);
                Vector2 circling = (Directions.At(angle) * aim.Radius) + randoms[weapon].Value.PointInCircle(aim.Scatter);
                target.Point = hero.Position + (circling * Reach(weapon));
                break;
            case AimKind.AnyDirection when muzzles[weapon].Step == 0 || timers[weapon].ShotsInSalvo == 0:
                // Shots that follow each other in steps keep the direction of the salvo's first.
                target.Direction = Directions.At(AnyAngle(ref randoms[weapon].Value, aim));
                break;
            case AimKind.HeroFacing:
                target.Direction = hero.Orientation;
                break;
            case AimKind.OwnersRush when rushes.TryGet(World.ParentOf(weapon), out PushInDirection rush):
                target.Direction = rush.TargetDirection;
                break;
            case AimKind.OwnAngle:
                target.Direction = Directions.At(places[weapon].Angle + aim.Angle);
                break;
            default:
                // The target stays as it is.
                break;
        }
    }

    private static float AnyAngle(ref Rng rng, in Aim aim) => aim.Angle == 0
        ? rng.NextFloat(0, MathF.Tau)
        : aim.FirstAngle + (aim.Angle * rng.NextInt(0, (int)MathF.Round(MathF.Tau / aim.Angle)));

    /// <summary>The hero's skill range brings the places he throws at further away from him.</summary>
    private float Reach(Entity weapon) => teams[weapon].TeamId == TeamId.Player ? 1 + modifiers.Get(ModifierType.SkillRange) : 1;
}
