/*
 * Adds the angle of the hero's Orientation to the angle each entity was made with.
 */
namespace Brightloom.Vantra.Battle.Rules.Movement;

public sealed class RotateWithPlayerSystem : EntitySystem
{
    private readonly Query turning;
    private readonly Components<RotateWithPlayer> turns;
    private readonly Components<LocalTransform> transforms;
    private readonly Components<PlayerData> players;

    public RotateWithPlayerSystem(World world)
        : base(world)
    {
        turning = world.With<RotateWithPlayer, LocalTransform>();
        turns = world.Of<RotateWithPlayer>();
        transforms = world.Of<LocalTransform>();
        players = world.Of<PlayerData>();
        Require<PlayerData>();
    }

    protected override void OnUpdate()
    {
        float heading = players.Single().Orientation.Angle();
        foreach (EntityRow row in turning)
        {
            // Kept on the first update only, before the angle is overwritten; reading the
            // transform each time would add the heading again and again. Made at 0.5 with a
            // heading of 1, it stays at 1.5.
            float initial = turns[row].InitialAngle ??= transforms[row].Angle;
            transforms[row].Angle = initial + heading;
        }
    }
}
