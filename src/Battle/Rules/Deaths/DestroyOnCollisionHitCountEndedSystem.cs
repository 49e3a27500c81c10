/*
 * Marks shots for their end once CollisionHitsToDestroy.Hit has used up their hits.
 */
namespace Brightloom.Vantra.Battle.Rules.Deaths;

public sealed class DestroyOnCollisionHitCountEndedSystem(World world) : EntitySystem(world)
{
    private readonly Query shots = world.With<CollisionHitsToDestroy>();
    private readonly Components<CollisionHitsToDestroy> hits = world.Of<CollisionHitsToDestroy>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();

    protected override void OnUpdate()
    {
        CommandBuffer commands = endSimulation.CreateBuffer();
        foreach (EntityRow shot in shots)
        {
            // Hit can take the number below 0 when several targets are struck before this runs, so
            // a test for exactly 0 could miss it.
            if (hits[shot].Hits < 1)
            {
                commands.Add(shot, default(DestroyEntityTag));
            }
        }
    }
}
