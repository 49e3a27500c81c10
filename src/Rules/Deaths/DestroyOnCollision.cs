/*
 * Marks shots with DestroyEntityTag through the end-of-simulation buffer, by two independent
 * rules. One uses up the Delay of DestroyOnCollision while the shot has damaging collisions, and
 * rests as long as DelayBeforeDestroyOnCollision is present, which a system of its own counts down
 * and removes. The other ends a shot whose CollisionHitsToDestroy, lowered by calls to Hit, has
 * run out; it takes no notice of that delay.
 */
namespace Brightloom.Vantra.Battle.Rules.Deaths;

/// <summary>A shot that ends when it hits; it hurts only one target a frame.</summary>
public struct DestroyOnCollision
{
    /// <summary>Seconds of touch it survives; they pass once for each entity it touches.</summary>
    public float Delay;
}

public sealed class DestroyOnCollisionSystem(World world) : EntitySystem(
    world,
    world.With<DestroyOnCollision, Items<DamagingCollision>>().Without<DelayBeforeDestroyOnCollision>())
{
    private readonly Components<DestroyOnCollision> delays = world.Of<DestroyOnCollision>();
    private readonly Components<Items<DamagingCollision>> collisions = world.Of<Items<DamagingCollision>>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();

    protected override void OnUpdate()
    {
        CommandBuffer commands = endSimulation.CreateBuffer();
        foreach (EntityRow shot in Entities)
        {
            int touches = collisions[shot].Count;
            // Without this, a shot with a Delay of zero would end before it touched anything.
            if (touches == 0)
            {
                continue;
            }

            // Three touches in a step of 0.02 seconds take off 0.06, so a Delay of 0.1 is used up
            // in the second step.
            delays[shot].Delay -= Delta * touches;
            if (delays[shot].Delay <= 0)
            {
                commands.Add(shot, default(DestroyEntityTag));
            }
        }
    }
}

/// <summary>While a shot has this, touches don't end it.</summary>
public struct DelayBeforeDestroyOnCollision
{
    /// <summary>Seconds left.</summary>
    public float Value;
}

public sealed class DelayBeforeDestroyOnCollisionSystem(World world)
    : EntitySystem(world, world.With<DelayBeforeDestroyOnCollision>())
{
    private readonly Components<DelayBeforeDestroyOnCollision> delays = world.Of<DelayBeforeDestroyOnCollision>();

    protected override void OnUpdate()
    {
        CommandBuffer commands = World.CreateBuffer();
        foreach (EntityRow shot in Entities)
        {
            // Tested before the subtraction: with steps of 0.02, a value of 0.03 goes to 0.01,
            // then to -0.01, and the third update removes the component.
            if (delays[shot].Value > 0)
            {
                delays[shot].Value -= Delta;
            }
            else
            {
                commands.Remove<DelayBeforeDestroyOnCollision>(shot);
            }
        }

        // Played here, so systems that run later in the frame already find the shot without the
        // delay.
        commands.Play();
    }
}

/// <summary>A shot that goes through several targets before it ends.</summary>
public struct CollisionHitsToDestroy(int hits, bool immediatelyDestroyOnEliteHit = false, bool immediatelyDestroyOnBossHit = true)
{
    /// <summary>Hits left.</summary>
    public int Hits = hits;

    public bool ImmediatelyDestroyOnEliteHit = immediatelyDestroyOnEliteHit;

    public bool ImmediatelyDestroyOnBossHit = immediatelyDestroyOnBossHit;

    public void Hit(bool elite, bool boss)
    {
        bool isStopped = (elite && ImmediatelyDestroyOnEliteHit) || (boss && ImmediatelyDestroyOnBossHit);
        // With 3 hits left, an ordinary target leaves 2 and a stopping one 0.
        Hits = isStopped ? 0 : Hits - 1;
    }
}

public sealed class DestroyOnCollisionHitCountEndedSystem(World world)
    : EntitySystem(world, world.With<CollisionHitsToDestroy>())
{
    private readonly Components<CollisionHitsToDestroy> hits = world.Of<CollisionHitsToDestroy>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();

    protected override void OnUpdate()
    {
        CommandBuffer commands = endSimulation.CreateBuffer();
        foreach (EntityRow shot in Entities)
        {
            // Two hits between updates can take a count of 1 to -1, so a test for zero alone
            // wouldn't do.
            if (hits[shot].Hits < 1)
            {
                commands.Add(shot, default(DestroyEntityTag));
            }
        }
    }
}
