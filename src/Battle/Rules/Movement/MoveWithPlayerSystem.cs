/*
 * Places each follower at the hero's point plus its offset, exactly or by closing a share of the
 * gap on each update. IsAwake in the tag remembers that the first, exact placing is done.
 */
namespace Brightloom.Vantra.Battle.Rules.Movement;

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
            bool isExact = follow.Speed == 0 || !follow.IsAwake;
            // With Speed 2 and a Delta of 0.25 half of the gap is closed; the cap at 1 stops the
            // follower at its place when a frame is long.
            transforms[follower].Point += isExact ? way : way * Math.Min(follow.Speed * Delta, 1);
            follow.IsAwake = true;
        }
    }
}
