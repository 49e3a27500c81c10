/*
 * Keeps everything marked MoveToPlayer aimed at the hero's current position. Entities with a
 * MovingTarget only get that target updated and leave the turning to whoever reads it; the others
 * have their MoveInDirection overwritten at once. Neither branch moves anything.
 */
namespace Brightloom.Vantra.Battle.Rules.Movement;

public sealed class ChangeToPlayerDirectionSystem : EntitySystem
{
    private readonly Query steering;
    private readonly Query direct;
    private readonly Components<MovingTarget> targets;
    private readonly Components<MoveInDirection> directions;
    private readonly Components<LocalTransform> transforms;
    private readonly Components<PlayerData> players;

    public ChangeToPlayerDirectionSystem(World world)
        : base(world)
    {
        steering = world.With<MoveToPlayer, MovingTarget>();
        // Leaving out MovingTarget keeps the two groups apart; otherwise a gradual steerer would
        // also be turned at once and its curve lost.
        direct = world.With<MoveToPlayer, MoveInDirection, LocalTransform>().Without<MovingTarget>();
        targets = world.Of<MovingTarget>();
        directions = world.Of<MoveInDirection>();
        transforms = world.Of<LocalTransform>();
        players = world.Of<PlayerData>();
        Require<PlayerData>();
    }

    protected override void OnUpdate()
    {
        Vector2 player = players.Single().Position;
        foreach (EntityRow mover in steering)
        {
            targets[mover].Position = player;
        }

        foreach (EntityRow mover in direct)
        {
            // Recomputed from the present place on each update, so any direction set elsewhere
            // lasts only until then.
            directions[mover].TargetDirection = (player - transforms[mover].Point).Direction();
        }
    }
}
