/*
 * Shows or hides the marked entities together: on each update it reads once whether the hero moved
 * in this frame and writes the opposite into IsHidden of each.
 */
namespace Brightloom.Vantra.Battle.Show.Looks;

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
        // OnUpdate takes the single PlayerData without a check of its own, so it counts on this
        // requirement.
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
