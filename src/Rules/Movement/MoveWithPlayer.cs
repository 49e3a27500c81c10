namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Stays with the hero.</summary>
public struct MoveWithPlayerTag
{
    public Vector2 Offset;

    /// <summary>The share of the remaining way it goes in a second; 0 keeps it exactly in place.</summary>
    public float Speed;

    /// <summary>It has taken its first place.</summary>
    public bool IsAwake;
}

public sealed class MoveWithPlayerSystem(World world)
    : EntitySystem(world, world.With<MoveWithPlayerTag, LocalTransform>(), needed: world.With<PlayerTag>())
{
    private readonly Components<MoveWithPlayerTag> follows = world.Of<MoveWithPlayerTag>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<PlayerTag> players = world.Of<PlayerTag>();

    protected override void OnUpdate()
    {
        Vector2 player = transforms[players.Only()].Point;
        foreach (EntityRow follower in Entities)
        {
            ref MoveWithPlayerTag follow = ref follows[follower];
            Vector2 way = player + follow.Offset - transforms[follower].Point;
            bool isExact = follow.Speed == 0 || !follow.IsAwake;
            transforms[follower].Point += isExact ? way : way * Math.Min(follow.Speed * Delta, 1);
            follow.IsAwake = true;
        }
    }

    /// <summary>Gives a newcomer its place now instead of in the next step, before which there may be a pause.</summary>
    internal void Place(Entity follower)
    {
        if (follows.Has(follower) && players.Count > 0)
        {
            transforms[follower].Point = transforms[players.Only()].Point + follows[follower].Offset;
        }
    }
}

/// <summary>The way an entity made since the last frame.</summary>
public struct PlayerMoveDelta
{
    public Vector2 Delta;
    public Vector2 PreviousPoint;
}

public sealed class TrackPlayerMoveDeltaSystem(World world)
    : EntitySystem(world, world.With<PlayerMoveDelta, LocalTransform>())
{
    private readonly Components<PlayerMoveDelta> deltas = world.Of<PlayerMoveDelta>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();

    protected override void OnUpdate()
    {
        foreach (EntityRow row in Entities)
        {
            Vector2 point = transforms[row].Point;
            ref PlayerMoveDelta delta = ref deltas[row];
            delta = new PlayerMoveDelta { Delta = point - delta.PreviousPoint, PreviousPoint = point };
        }
    }
}

/// <summary>Makes every step of the hero besides its own way, so that a swing stays in his hand.</summary>
public struct AddPlayerMoveDelta;

public sealed class AddPlayerMoveDeltaSystem(World world)
    : EntitySystem(world, world.With<AddPlayerMoveDelta, LocalTransform>(), needed: world.With<PlayerMoveDelta>())
{
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<PlayerMoveDelta> steps = world.Of<PlayerMoveDelta>();

    protected override void OnUpdate()
    {
        Vector2 step = steps.Single().Delta;
        foreach (EntityRow shot in Entities)
        {
            transforms[shot].Point += step;
        }
    }
}
