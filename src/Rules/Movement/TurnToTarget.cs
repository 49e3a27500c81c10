namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>A place to steer towards.</summary>
public struct MovingTarget
{
    public Vector2 Position;
}

/// <summary>Whom to steer towards.</summary>
public struct MovingTargetEntity
{
    public Entity Entity;
}

/// <summary>How eagerly a flying thing turns towards its target.</summary>
public struct TargetFactor
{
    /// <summary>The share of the turn made in a second; it grows with time.</summary>
    public float Value;

    /// <summary>Seconds before it begins to turn, drawn from the range below when it first flies.</summary>
    public float? Delay;

    public float MinDelay;

    public float MaxDelay;
}

/// <summary>Turns what has a <see cref="TargetFactor"/> towards its target, more and more.</summary>
public sealed class TurnToTargetSystem(World world, BattleRandom random) : EntitySystem(
    world,
    world.With<TargetFactor, MoveInDirection, LocalTransform>().WithAny<MovingTarget, MovingTargetEntity>())
{
    private readonly Components<TargetFactor> factors = world.Of<TargetFactor>();
    private readonly Components<MoveInDirection> directions = world.Of<MoveInDirection>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<MovingTarget> places = world.Of<MovingTarget>();
    private readonly Components<MovingTargetEntity> targets = world.Of<MovingTargetEntity>();
    private Rng rng = random.Next();

    protected override void OnUpdate()
    {
        foreach (EntityRow mover in Entities)
        {
            ref TargetFactor factor = ref factors[mover];
            factor.Delay = (factor.Delay ?? rng.NextFloat(factor.MinDelay, factor.MaxDelay)) - Delta;
            if (factor.Delay > 0 || PlaceOfTarget(mover) is not { } target)
            {
                continue;
            }

            float share = Math.Clamp(factor.Value * Delta, 0, 1);
            factor.Value += factor.Value * Delta;
            ref Vector2 direction = ref directions[mover].TargetDirection;
            direction = Vector2.Lerp(direction.Direction(), (target - transforms[mover].Point).Direction(), share);
        }
    }

    /// <summary>Null if the target is gone: then it flies straight on.</summary>
    private Vector2? PlaceOfTarget(EntityRow mover) => places.TryGet(mover, out MovingTarget place) ? place.Position
        : transforms.TryGet(targets[mover].Entity, out LocalTransform transform) ? transform.Point
        : null;
}

/// <summary>Steers towards the hero: at once, or with a <see cref="TargetFactor"/> little by little.</summary>
public struct MoveToPlayer;

public sealed class ChangeToPlayerDirectionSystem(World world) : EntitySystem(world, needed: world.With<PlayerData>())
{
    private readonly Query steering = world.With<MoveToPlayer, MovingTarget>();
    private readonly Query direct = world.With<MoveToPlayer, MoveInDirection, LocalTransform>().Without<MovingTarget>();
    private readonly Components<MovingTarget> targets = world.Of<MovingTarget>();
    private readonly Components<MoveInDirection> directions = world.Of<MoveInDirection>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();

    protected override void OnUpdate()
    {
        Vector2 player = players.Single().Position;
        foreach (EntityRow mover in steering)
        {
            targets[mover].Position = player;
        }

        foreach (EntityRow mover in direct)
        {
            directions[mover].TargetDirection = (player - transforms[mover].Point).Direction();
        }
    }
}
