/*
 * Counts down the time in which touches can't end a shot, then removes the component, which lets
 * DestroyOnCollisionSystem pick the shot up.
 */
namespace Brightloom.Vantra.Battle.Rules.Deaths;

public sealed class DelayBeforeDestroyOnCollisionSystem : EntitySystem
{
    private readonly Query protectedShots;
    private readonly Components<DelayBeforeDestroyOnCollision> delays;

    public DelayBeforeDestroyOnCollisionSystem(World world)
        : base(world)
    {
        protectedShots = world.With<DelayBeforeDestroyOnCollision>();
        delays = world.Of<DelayBeforeDestroyOnCollision>();
        Require(protectedShots);
    }

    protected override void OnUpdate()
    {
        CommandBuffer commands = World.CreateBuffer();
        foreach (EntityRow shot in protectedShots)
        {
            // The removal comes one update after the time has run out: 0.01 less a Delta of 0.02
            // gives -0.01, and only the next update removes it.
            if (delays[shot].Value > 0)
            {
                delays[shot].Value -= Delta;
            }
            else
            {
                commands.Remove<DelayBeforeDestroyOnCollision>(shot);
            }
        }

        commands.Play();
    }
}
