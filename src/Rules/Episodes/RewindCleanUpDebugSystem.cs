namespace Brightloom.Vantra.Battle.Rules.Episodes;

/// <summary>
/// For developers who have moved the clock: all enemies go, and whoever was to send more. A fight against a boss is over, but
/// not won.
/// </summary>
public sealed class RewindCleanUpDebugSystem(World world, BossInfoProvider boss, IReadOnlyList<IBossFightListener> listeners)
    : OneShotSystem(world)
{
    private readonly Query[] leaving = [world.With<EnemyTag>(), world.With<KillWithBoss>().Without<EnemyTag>(), world.With<Spawner>()];
    private readonly Components<Items<WaveData>> stages = world.Of<Items<WaveData>>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();

    protected override void Run()
    {
        CommandBuffer commands = endSimulation.CreateBuffer();
        foreach (Query group in leaving)
        {
            foreach (EntityRow entity in group)
            {
                commands.Add(entity, new DestroyEntityTag { SkipAnimation = true, DoNotProduceDrops = true });
            }
        }

        if (stages.Count > 0)
        {
            // The waves that come again don't know that they have been here.
            stages.Single().Clear();
        }

        if (boss.IsFighting)
        {
            foreach (IBossFightListener listener in listeners)
            {
                Safely.Run(listener.OnEndFight, "A boss fight is cut short");
            }
        }
    }
}
