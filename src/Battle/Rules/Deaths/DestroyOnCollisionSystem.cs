/*
 * Uses up the Delay of shots while they touch something and marks them for their end when none is
 * left. Shots that still have a DelayBeforeDestroyOnCollision are left out.
 */
namespace Brightloom.Vantra.Battle.Rules.Deaths;

public sealed class DestroyOnCollisionSystem(World world) : EntitySystem(world)
{
    private readonly Query shots = world.With<DestroyOnCollision, Items<DamagingCollision>>().Without<DelayBeforeDestroyOnCollision>();
    private readonly Components<DestroyOnCollision> delays = world.Of<DestroyOnCollision>();
    private readonly Components<Items<DamagingCollision>> collisions = world.Of<Items<DamagingCollision>>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();

    protected override void OnUpdate()
    {
        CommandBuffer commands = endSimulation.CreateBuffer();
        foreach (EntityRow shot in shots)
        {
            int touches = collisions[shot].Count;
            if (touches == 0)
            {
                continue;
            }

            // With a Delay of 0.1, a Delta of 0.02 and 3 touches, 0.06 goes per update, so the
            // shot ends on the second. A Delay of 0 ends it on the first.
            delays[shot].Delay -= Delta * touches;
            if (delays[shot].Delay <= 0)
            {
                commands.Add(shot, default(DestroyEntityTag));
            }
        }
    }
}
