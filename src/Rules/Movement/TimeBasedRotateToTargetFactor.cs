namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Turns towards its <see cref="MovingTarget"/> so that it has turned fully when it gets there.</summary>
public struct TimeBasedRotateToTargetFactor
{
    /// <summary>Seconds before it begins to turn, drawn from the range below when it first flies.</summary>
    public float? Delay;

    public float MinDelay;

    public float MaxDelay;

    /// <summary>Seconds from the first turn to the target; 0 before it.</summary>
    public float FullTime;

    public float CurrentTime;
}

public sealed class TimeBasedRotateToTargetFactorSystem(World world, BattleRandom random) : EntitySystem(
    world,
    world.With<TimeBasedRotateToTargetFactor, MovingTarget>().With<MoveInDirection, MoveSpeed, LocalTransform>())
{
    private readonly Components<TimeBasedRotateToTargetFactor> factors = world.Of<TimeBasedRotateToTargetFactor>();
    private readonly Components<MovingTarget> targets = world.Of<MovingTarget>();
    private readonly Components<MoveInDirection> directions = world.Of<MoveInDirection>();
    private readonly Components<MoveSpeed> speeds = world.Of<MoveSpeed>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private Rng rng = random.Next();

    protected override void OnUpdate()
    {
        foreach (EntityRow mover in Entities)
        {
            ref TimeBasedRotateToTargetFactor factor = ref factors[mover];
            factor.Delay = (factor.Delay ?? rng.NextFloat(factor.MinDelay, factor.MaxDelay)) - Delta;
            if (factor.Delay > 0)
            {
                continue;
            }

            Vector2 way = targets[mover].Position - transforms[mover].Point;
            if (factor.FullTime == 0)
            {
                // Whoever stands at the target already is there at once.
                factor.FullTime = Math.Max(way.Length() / speeds[mover].CurrentValue, Delta);
            }

            factor.CurrentTime += Delta;
            ref Vector2 direction = ref directions[mover].TargetDirection;
            direction = Vector2.Lerp(direction.Direction(), way.Direction(), Math.Min(factor.CurrentTime / factor.FullTime, 1));
        }
    }
}
