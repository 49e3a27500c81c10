/*
 * Turns each RotateToPlayer entity to the angle of the line from its own point to the hero,
 * replacing whatever angle it had. The hero's place is the one MovePlayerSystem last stored in
 * PlayerData, not his transform.
 */
namespace Brightloom.Vantra.Battle.Rules.Movement;

public sealed class RotateToPlayerSystem : EntitySystem
{
    private readonly Query pointing;
    private readonly Components<LocalTransform> transforms;
    private readonly Components<PlayerData> players;

    public RotateToPlayerSystem(World world)
        : base(world)
    {
        pointing = world.With<RotateToPlayer, LocalTransform>();
        transforms = world.Of<LocalTransform>();
        players = world.Of<PlayerData>();
        Require<PlayerData>();
    }

    protected override void OnUpdate()
    {
        Vector2 player = players.Single().Position;
        foreach (EntityRow row in pointing)
        {
            transforms[row].Angle = (player - transforms[row].Point).Angle();
        }
    }
}
