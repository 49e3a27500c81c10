/*
 * Measures how far each tracked entity has moved since the last update by comparing its point with
 * the one kept from then.
 */
namespace Brightloom.Vantra.Battle.Rules.Player;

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
            // From (1, 2) to (4, 2) the Delta is (3, 0). The first Delta is measured from whatever
            // PreviousPoint was set to at creation.
            delta = new PlayerMoveDelta { Delta = point - delta.PreviousPoint, PreviousPoint = point };
        }
    }
}
