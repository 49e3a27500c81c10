/*
 * Turns entities around a centre by rewriting their position in each update, and points their
 * heading along the arm from that centre. A request for circling the hero is first exchanged,
 * through a command buffer, for a RotateAroundPoint holding the hero's position of that moment, so
 * the turning can begin only after the buffer has been played back.
 */
namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Circles around a place; its <see cref="Movement.MoveInDirection"/> points outwards.</summary>
public struct RotateAroundPoint
{
    public Vector2 Center;

    /// <summary>Radians a second, counter-clockwise.</summary>
    public float Speed;
}

/// <summary>Makes a spiral of the circle: inwards instead of outwards.</summary>
public struct MoveToRotationCenter;

public sealed class RotateAroundPointSystem(World world)
    : EntitySystem(world, world.With<RotateAroundPoint, MoveInDirection, LocalTransform>())
{
    private readonly Components<RotateAroundPoint> rotations = world.Of<RotateAroundPoint>();
    private readonly Components<MoveToRotationCenter> inward = world.Of<MoveToRotationCenter>();
    private readonly Components<MoveInDirection> directions = world.Of<MoveInDirection>();
    private readonly Components<MoveSpeed> speeds = world.Of<MoveSpeed>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();

    protected override void OnUpdate()
    {
        foreach (EntityRow row in Entities)
        {
            RotateAroundPoint rotation = rotations[row];
            // MoveSpeed is optional, and only its modifier counts here: -0.4 gives a pace of 0.6,
            // and -1 halts the circling.
            float pace = speeds.TryGet(row, out MoveSpeed speed) ? 1 + speed.Modifier : 1;
            // The arm comes from the present position, not from a stored radius, so a shift made
            // elsewhere widens or narrows the circle for good. With Speed 2, pace 0.5 and Delta
            // 0.02 it turns by 0.02 radians.
            Vector2 arm = (transforms[row].Point - rotation.Center).Turned(rotation.Speed * pace * Delta);
            transforms[row].Point = rotation.Center + arm;
            // Taken from the arm after its turn, so that the heading fits the new position.
            directions[row].TargetDirection = inward.Has(row) ? -arm.Direction() : arm.Direction();
        }
    }
}

/// <summary>In a template: each copy circles around the place where the hero stood when it was made.</summary>
public struct RotateAroundPlayerPosition
{
    /// <summary>Radians a second, counter-clockwise.</summary>
    public float Speed;
}

public sealed class RotateAroundPlayerSystem(World world)
    : EntitySystem(world, world.With<RotateAroundPlayerPosition>(), needed: world.With<PlayerData>())
{
    private readonly Components<RotateAroundPlayerPosition> requests = world.Of<RotateAroundPlayerPosition>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();

    protected override void OnUpdate()
    {
        CommandBuffer commands = endSimulation.CreateBuffer();
        // Read once before the loop: all requests handled in one update share this centre.
        Vector2 player = players.Single().Position;
        foreach (EntityRow newcomer in Entities)
        {
            commands.Add(newcomer, new RotateAroundPoint { Center = player, Speed = requests[newcomer].Speed });
            // Takes the entity out of this system's query; if the request stayed, the centre would
            // be set anew in each update and follow the hero.
            commands.Remove<RotateAroundPlayerPosition>(newcomer);
        }
    }
}
