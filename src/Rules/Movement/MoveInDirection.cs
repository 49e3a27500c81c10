namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Flies along a direction, through everything; zero stands still.</summary>
public struct MoveInDirection
{
    public Vector2 TargetDirection;

    /// <summary>How often it has turned back at an edge.</summary>
    public int Bounces { get; private set; }

    public void Bounce(Vector2 direction)
    {
        TargetDirection = direction;
        Bounces++;
    }
}

/// <summary>World units a second.</summary>
public struct MoveSpeed(float baseValue)
{
    public float BaseValue = baseValue;

    /// <summary>A share added to the base value: skills and slow fields write it.</summary>
    public float Modifier;

    public readonly float CurrentValue => BaseValue * (1 + Modifier);

    /// <summary>Makes the speed this one while the modifier stays.</summary>
    public void SetCurrentValue(float value) => BaseValue = value / (1 + Modifier);
}

/// <summary>Bends the flight of a <see cref="MoveInDirection"/>.</summary>
public struct GravityFactor
{
    /// <summary>Speed gained in a second.</summary>
    public Vector2 Value;
}

public sealed class MoveDirectedObjectsSystem(World world)
    : EntitySystem(world, world.With<MoveInDirection, MoveSpeed, LocalTransform>())
{
    private readonly Components<MoveInDirection> directions = world.Of<MoveInDirection>();
    private readonly Components<MoveSpeed> speeds = world.Of<MoveSpeed>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<GravityFactor> gravities = world.Of<GravityFactor>();

    protected override void OnUpdate()
    {
        foreach (EntityRow mover in Entities)
        {
            ref Vector2 direction = ref directions[mover].TargetDirection;
            if (direction == Vector2.Zero)
            {
                continue;
            }

            Vector2 velocity = direction.Direction() * speeds[mover].CurrentValue;
            if (gravities.Has(mover))
            {
                // Who flies faster falls faster, too: else the way would have another shape.
                float pace = 1 + speeds[mover].Modifier;
                velocity += gravities[mover].Value * (pace * pace * Delta);
                direction = velocity;
                speeds[mover].SetCurrentValue(velocity.Length());
            }

            transforms[mover].Point += velocity * Delta;
        }
    }
}

/// <summary>Points where it flies.</summary>
public struct LookAtMovingDirection;

public sealed class LookAtMovingDirectionSystem(World world)
    : EntitySystem(world, world.With<LookAtMovingDirection, MoveInDirection, LocalTransform>())
{
    private readonly Components<MoveInDirection> directions = world.Of<MoveInDirection>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();

    protected override void OnUpdate()
    {
        foreach (EntityRow row in Entities)
        {
            Vector2 direction = directions[row].TargetDirection;
            if (direction != Vector2.Zero)
            {
                transforms[row].Angle = direction.Angle();
            }
        }
    }
}
