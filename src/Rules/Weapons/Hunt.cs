namespace Brightloom.Vantra.Battle.Rules.Weapons;

/// <summary>Never flies straight: turns towards one enemy after the other, always the same way round.</summary>
public struct Hunt
{
    /// <summary>Radians it turns in a second; below zero clockwise.</summary>
    public float TurnSpeed;

    /// <summary>The hero's skill speed, as a factor of the turn.</summary>
    public float Modifier;

    /// <summary>How far from the hero it finds its prey.</summary>
    public float Range;

    /// <summary>Where it hunts at the moment.</summary>
    public Vector2? Prey;

    /// <summary>Seconds since it chose that.</summary>
    public float Age;

    /// <summary>From the hero to the prey, a frame ago.</summary>
    public float SquaredDistance;
}

public sealed class HuntSystem(World world, BattleRandom random)
    : EntitySystem(world, world.With<Hunt, MoveInDirection, LocalTransform>(), needed: world.With<PlayerData>())
{
    /// <summary>Seconds that it keeps to one prey at least and at most: it can't reach what lies within its own circle.</summary>
    private const float LeastAge = 0.5f, MostAge = 1.5f;

    /// <summary>So near, the prey is caught.</summary>
    private const float Reach = 0.8f;

    /// <summary>Radians by which the direction may miss the prey, so that a rounding error doesn't cost a full turn.</summary>
    private const float Exact = 0.002f;

    private readonly EnemySearch enemies = new(world);
    private readonly Components<Hunt> hunts = world.Of<Hunt>();
    private readonly Components<MoveInDirection> directions = world.Of<MoveInDirection>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();
    private Rng rng = random.Next();

    protected override void OnUpdate()
    {
        Vector2 hero = players.Single().Position;
        foreach (EntityRow hunter in Entities)
        {
            ref Hunt hunt = ref hunts[hunter];
            Vector2 place = transforms[hunter].Point;
            Choose(ref hunt, place, hero);
            if (hunt.Prey is { } prey)
            {
                Turn(ref directions[hunter].TargetDirection, prey - place, hunt.TurnSpeed * hunt.Modifier * Delta);
            }
        }
    }

    /// <summary>Turns a direction towards another without passing it, on the long way round if the sense of the turn says so.</summary>
    internal static void Turn(ref Vector2 direction, Vector2 wanted, float angle)
    {
        float left = MathF.IEEERemainder(wanted.Angle() - direction.Angle(), MathF.Tau);
        if (MathF.Abs(left) > Exact && (left < 0) != (angle < 0))
        {
            left += angle < 0 ? -MathF.Tau : MathF.Tau;
        }

        direction = direction.Turned(MathF.Abs(left) < MathF.Abs(angle) ? left : angle);
    }

    /// <summary>A prey that is caught, or that the hero leaves behind, makes room for another.</summary>
    private void Choose(ref Hunt hunt, Vector2 place, Vector2 hero)
    {
        hunt.Age += Delta;
        float distance = hunt.Prey is { } prey ? Vector2.DistanceSquared(hero, prey) : 0;
        bool isLeftBehind = distance > hunt.SquaredDistance;
        hunt.SquaredDistance = distance;
        if (hunt.Prey is { } old && (hunt.Age < LeastAge
            || (hunt.Age < MostAge && !isLeftBehind && Vector2.DistanceSquared(place, old) > Reach * Reach)))
        {
            return;
        }

        enemies.Refresh();

        // Without any prey it prowls around the hero.
        Vector2 near = hero + rng.PointInCircle(hunt.Range);
        hunt.Prey = transforms.TryGet(enemies.FindNearest(near, hero, hunt.Range), out LocalTransform transform) ? transform.Point : near;
        hunt.Age = 0;
        hunt.SquaredDistance = float.MaxValue;
    }
}
