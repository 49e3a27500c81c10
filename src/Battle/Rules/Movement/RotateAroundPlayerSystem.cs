/*
 * Replaces each RotateAroundPlayerPosition with a RotateAroundPoint centred on the hero's position
 * at that moment, so the circle stays put when he walks on. From then on RotateAroundPointSystem
 * does the circling.
 */
namespace Brightloom.Vantra.Battle.Rules.Movement;

public sealed class RotateAroundPlayerSystem : EntitySystem
{
    private readonly Query newcomers;
    private readonly Components<RotateAroundPlayerPosition> requests;
    private readonly Components<PlayerData> players;
    private readonly EndSimulation endSimulation;

    public RotateAroundPlayerSystem(World world)
        : base(world)
    {
        newcomers = world.With<RotateAroundPlayerPosition>();
        requests = world.Of<RotateAroundPlayerPosition>();
        players = world.Of<PlayerData>();
        endSimulation = world.Systems.Get<EndSimulation>();
        Require<PlayerData>();
        Require(newcomers);
    }

    protected override void OnUpdate()
    {
        // Both changes wait for EndSimulation. Removing the request along with adding the rotation
        // is what makes the conversion happen once and keeps the centre fixed.
        CommandBuffer commands = endSimulation.CreateBuffer();
        Vector2 player = players.Single().Position;
        foreach (EntityRow newcomer in newcomers)
        {
            commands.Add(newcomer, new RotateAroundPoint { Center = player, Speed = requests[newcomer].Speed });
            commands.Remove<RotateAroundPlayerPosition>(newcomer);
        }
    }
}
