namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Spins.</summary>
public struct Rotate(float speed)
{
    /// <summary>Radians a second, counter-clockwise.</summary>
    public float BaseAngleSpeed = speed;

    /// <summary>A factor.</summary>
    public float Modifier = 1;
}

public sealed class RotationSystem(World world) : EntitySystem(world, world.With<Rotate, LocalTransform>())
{
    private readonly Components<Rotate> rotations = world.Of<Rotate>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();

    protected override void OnUpdate()
    {
        foreach (EntityRow row in Entities)
        {
            // Kept within one turn, where a float is still exact after an hour.
            float angle = transforms[row].Angle + (rotations[row].BaseAngleSpeed * rotations[row].Modifier * Delta);
            transforms[row].Angle = angle % MathF.Tau;
        }
    }
}

/// <summary>Points at the hero.</summary>
public struct RotateToPlayer;

public sealed class RotateToPlayerSystem(World world)
    : EntitySystem(world, world.With<RotateToPlayer, LocalTransform>(), needed: world.With<PlayerData>())
{
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<WorldTransform> places = world.Of<WorldTransform>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();

    protected override void OnUpdate()
    {
        Vector2 player = players.Single().Position;
        foreach (EntityRow row in Entities)
        {
            // What hangs on somebody else stands where he is.
            Vector2 place = World.ParentOf(row) != Entity.None && places.Has(row) ? places[row].Point : transforms[row].Point;
            transforms[row].Angle = (player - place).Angle();
        }
    }
}

/// <summary>Turns with the hero: as it was made when he goes right.</summary>
public struct RotateWithPlayer
{
    /// <summary>The angle it was made with, taken over when it first turns.</summary>
    public float? InitialAngle;
}

public sealed class RotateWithPlayerSystem(World world)
    : EntitySystem(world, world.With<RotateWithPlayer, LocalTransform>(), needed: world.With<PlayerData>())
{
    private readonly Components<RotateWithPlayer> turns = world.Of<RotateWithPlayer>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();

    protected override void OnUpdate()
    {
        float heading = players.Single().Orientation.Angle();
        foreach (EntityRow row in Entities)
        {
            float initial = turns[row].InitialAngle ??= transforms[row].Angle;
            transforms[row].Angle = initial + heading;
        }
    }
}
