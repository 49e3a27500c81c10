/*
 * Mirrors the picture of each tagged watcher according to the side on which the hero stands,
 * comparing X positions only. IsMirrored is true when he is to the left.
 */
namespace Brightloom.Vantra.Battle.Show.Looks;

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
        // The single PlayerData is read before the loop, unchecked.
        Require<PlayerData>();
    }

    protected override void OnUpdate()
    {
        float player = players.Single().Position.X;
        foreach (EntityRow watcher in watchers)
        {
            float distance = player - transforms[watcher].Position.X;
            // At a distance of 0.05 or less nothing is written and the watcher keeps its side; at
            // -0.06 it is mirrored.
            if (Math.Abs(distance) > DeadBand)
            {
                looks[watcher].IsMirrored = distance < 0;
            }
        }
    }
}
