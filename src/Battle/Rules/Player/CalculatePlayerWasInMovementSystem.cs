/*
 * Adds the frame's Delta to PlayerMovementInfo when the hero is marked as moved; without a hero
 * nothing is counted.
 */
namespace Brightloom.Vantra.Battle.Rules.Player;

public sealed class CalculatePlayerWasInMovementSystem(World world, PlayerMovementInfo movement) : EntitySystem(world)
{
    private readonly Components<PlayerData> players = world.Of<PlayerData>();

    protected override void OnUpdate()
    {
        if (players.Count > 0 && players.Single().MovedInThisFrame)
        {
            movement.RegisterMovement(Delta);
        }
    }
}
