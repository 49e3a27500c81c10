namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>Turns its picture towards the hero.</summary>
public struct LookAtPlayerTag;

public sealed class LookAtPlayerSystem : EntitySystem
{
    /// <summary>Straight above or below the hero nobody turns back and forth.</summary>
    private const float DeadBand = 0.05f;

    private readonly Query watchers;
    private readonly Components<LocalTransform> transforms;
    private readonly Components<Appearance> looks;
    private readonly Components<PlayerData> players;

    public LookAtPlayerSystem(World world)
        : base(world)
    {
        watchers = world.With<LookAtPlayerTag, LocalTransform, Appearance>();
        transforms = world.Of<LocalTransform>();
        looks = world.Of<Appearance>();
        players = world.Of<PlayerData>();
        Require<PlayerData>();
    }

    protected override void OnUpdate()
    {
        float player = players.Single().Position.X;
        foreach (EntityRow watcher in watchers)
        {
            float distance = player - transforms[watcher].Position.X;
            if (Math.Abs(distance) > DeadBand)
            {
                looks[watcher].IsMirrored = distance < 0;
            }
        }
    }
}

/// <summary>Looks to the side to which the hero looks.</summary>
public struct FlipWithPlayerTag;

public sealed class FlipWithPlayerSystem : EntitySystem
{
    private readonly Query companions;
    private readonly Components<Appearance> looks;
    private readonly Components<PlayerTag> players;

    public FlipWithPlayerSystem(World world)
        : base(world)
    {
        companions = world.With<FlipWithPlayerTag, Appearance>();
        looks = world.Of<Appearance>();
        players = world.Of<PlayerTag>();
        Require<PlayerTag>();
    }

    protected override void OnUpdate()
    {
        bool isMirrored = looks[players.Only()].IsMirrored;
        foreach (EntityRow companion in companions)
        {
            looks[companion].IsMirrored = isMirrored;
        }
    }
}

/// <summary>Is seen only while the hero moves.</summary>
public struct DisableRenderingOnStopMoving;

public sealed class DisableRenderingOnStopMovingSystem : EntitySystem
{
    private readonly Query seen;
    private readonly Components<Appearance> looks;
    private readonly Components<PlayerData> players;

    public DisableRenderingOnStopMovingSystem(World world)
        : base(world)
    {
        seen = world.With<DisableRenderingOnStopMoving, Appearance>();
        looks = world.Of<Appearance>();
        players = world.Of<PlayerData>();
        Require<PlayerData>();
    }

    protected override void OnUpdate()
    {
        bool isHidden = !players.Single().MovedInThisFrame;
        foreach (EntityRow row in seen)
        {
            looks[row].IsHidden = isHidden;
        }
    }
}
