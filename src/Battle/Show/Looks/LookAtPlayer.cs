/*
 * Holds three small systems that adjust Appearance from the state of the hero, each for the
 * entities with its own tag. The first chooses the side a watcher faces, the second copies the
 * hero's side to companions, and the third hides entities while he stands still. Each reads the
 * hero once before its loop and names him as needed, since the reading itself has no check for his
 * absence.
 */
namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>Turns its picture towards the hero, or to where it rushes.</summary>
public struct LookAtPlayerTag;

public sealed class LookAtPlayerSystem(World world)
    : EntitySystem(world, world.With<LookAtPlayerTag, LocalTransform, Appearance>(), needed: world.With<PlayerData>())
{
    /// <summary>Straight above or below the hero nobody turns back and forth.</summary>
    private const float DeadBand = 0.05f;

    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<Appearance> looks = world.Of<Appearance>();
    private readonly Components<PushInDirection> rushes = world.Of<PushInDirection>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();

    protected override void OnUpdate()
    {
        float player = players.Single().Position.X;
        foreach (EntityRow watcher in Entities)
        {
            // Only the sign and the dead band matter, so a direction can stand in for a distance.
            // With the hero at 2 and a watcher at 5 this is -3, so it is mirrored; if it rushes
            // with X 0.8 it is not, even though the hero is behind it.
            float distance = rushes.Has(watcher) ? rushes[watcher].TargetDirection.X : player - transforms[watcher].Position.X;
            // Within the band the side from before stays. This holds for a steep rush too, whose X
            // is close to 0.
            if (Math.Abs(distance) > DeadBand)
            {
                looks[watcher].IsMirrored = distance < 0;
            }
        }
    }
}

/// <summary>Looks to the side to which the hero looks.</summary>
public struct FlipWithPlayerTag;

public sealed class FlipWithPlayerSystem(World world)
    : EntitySystem(world, world.With<FlipWithPlayerTag, Appearance>(), needed: world.With<PlayerTag>())
{
    private readonly Components<Appearance> looks = world.Of<Appearance>();
    private readonly Components<PlayerTag> players = world.Of<PlayerTag>();

    protected override void OnUpdate()
    {
        // Reads the hero's Appearance through the row of his tag, so he must have one as well.
        bool isMirrored = looks[players.Only()].IsMirrored;
        foreach (EntityRow companion in Entities)
        {
            looks[companion].IsMirrored = isMirrored;
        }
    }
}

/// <summary>Is seen only while the hero moves.</summary>
public struct DisableRenderingOnStopMoving;

public sealed class DisableRenderingOnStopMovingSystem(World world)
    : EntitySystem(world, world.With<DisableRenderingOnStopMoving, Appearance>(), needed: world.With<PlayerData>())
{
    private readonly Components<Appearance> looks = world.Of<Appearance>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();

    protected override void OnUpdate()
    {
        // One value for all: it is set back to visible in the first update in which he moves
        // again.
        bool isHidden = !players.Single().MovedInThisFrame;
        foreach (EntityRow row in Entities)
        {
            looks[row].IsHidden = isHidden;
        }
    }
}
