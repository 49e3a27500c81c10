/*
 * Ties other entities to the hero in two ways. MoveWithPlayerSystem pulls followers towards his
 * place plus an offset, while AddPlayerMoveDeltaSystem only adds his latest step to entities that
 * also have a motion of their own. That step comes from TrackPlayerMoveDeltaSystem, which has to
 * run after the hero has moved and before the step is added, or the additions lag by one update.
 */
namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Stays with the hero.</summary>
public struct MoveWithPlayerTag
{
    /// <summary>
    /// From the hero's point, in world axes; it does not turn with him.
    /// </summary>
    public Vector2 Offset;

    /// <summary>The share of the remaining way it goes in a second; 0 keeps it exactly in place.</summary>
    public float Speed;

    /// <summary>It has taken its first place.</summary>
    public bool IsAwake;
}

public sealed class MoveWithPlayerSystem : EntitySystem
{
    private readonly Query followers;
    private readonly Components<MoveWithPlayerTag> follows;
    private readonly Components<LocalTransform> transforms;
    private readonly Components<PlayerTag> players;

    public MoveWithPlayerSystem(World world)
        : base(world)
    {
        followers = world.With<MoveWithPlayerTag, LocalTransform>();
        follows = world.Of<MoveWithPlayerTag>();
        transforms = world.Of<LocalTransform>();
        players = world.Of<PlayerTag>();
        Require<PlayerTag>();
    }

    protected override void OnUpdate()
    {
        Vector2 player = transforms[players.Only()].Point;
        foreach (EntityRow follower in followers)
        {
            ref MoveWithPlayerTag follow = ref follows[follower];
            Vector2 way = player + follow.Offset - transforms[follower].Point;
            // The first update jumps to the place even with a Speed, so a new follower does not
            // glide in from where it was made.
            bool isExact = follow.Speed == 0 || !follow.IsAwake;
            // The cap at 1 keeps a long frame from overshooting: Speed 4 with a Delta of 0.125
            // goes half the way, while a Delta of 0.5 would give 2 and is held to the whole way.
            transforms[follower].Point += isExact ? way : way * Math.Min(follow.Speed * Delta, 1);
            follow.IsAwake = true;
        }
    }
}

/// <summary>The way an entity made since the last frame.</summary>
public struct PlayerMoveDelta
{
    public Vector2 Delta;
    /// <summary>
    /// Has to hold the entity's own point at the start; from zero, the first step would be as long
    /// as its whole position.
    /// </summary>
    public Vector2 PreviousPoint;
}

public sealed class TrackPlayerMoveDeltaSystem(World world) : EntitySystem(world)
{
    private readonly Query tracked = world.With<PlayerMoveDelta, LocalTransform>();
    private readonly Components<PlayerMoveDelta> deltas = world.Of<PlayerMoveDelta>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();

    protected override void OnUpdate()
    {
        foreach (EntityRow row in tracked)
        {
            Vector2 point = transforms[row].Point;
            ref PlayerMoveDelta delta = ref deltas[row];
            // The old PreviousPoint is read before the struct is replaced: from (2, 0) to (2.5, 0)
            // gives a Delta of (0.5, 0), and (2.5, 0) is kept for the next update.
            delta = new PlayerMoveDelta { Delta = point - delta.PreviousPoint, PreviousPoint = point };
        }
    }
}

/// <summary>Makes every step of the hero besides its own way, so that a swing stays in his hand.</summary>
public struct AddPlayerMoveDelta;

public sealed class AddPlayerMoveDeltaSystem : EntitySystem
{
    private readonly Query following;
    private readonly Components<LocalTransform> transforms;
    private readonly Components<PlayerMoveDelta> steps;

    public AddPlayerMoveDeltaSystem(World world)
        : base(world)
    {
        following = world.With<AddPlayerMoveDelta, LocalTransform>();
        transforms = world.Of<LocalTransform>();
        steps = world.Of<PlayerMoveDelta>();
        Require<PlayerMoveDelta>();
    }

    protected override void OnUpdate()
    {
        // Expects a single entity with PlayerMoveDelta, as its step is given to all marked
        // entities alike.
        Vector2 step = steps.Single().Delta;
        foreach (EntityRow shot in following)
        {
            // Added to the place instead of setting it, so the entity's own movement is kept.
            transforms[shot].Point += step;
        }
    }
}
