namespace Brightloom.Vantra.Battle.Rules.Bosses;

/// <summary>Every service bound to this is told when the fight against a boss begins and when it is over.</summary>
public interface IBossFightListener
{
    void OnStartFight();

    void OnEndFight();
}

/// <summary>For those who only listen for a while.</summary>
public interface IBossFightEventEmitter
{
    event Action? OnFightStarted;

    event Action? OnFightEnded;
}

/// <inheritdoc cref="IBossFightEventEmitter"/>
public sealed class BossFightEventEmitter : IBossFightEventEmitter, IBossFightListener
{
    public event Action? OnFightStarted;

    public event Action? OnFightEnded;

    public void OnStartFight() => OnFightStarted.Raise();

    public void OnEndFight() => OnFightEnded.Raise();
}

/// <summary>Every service bound to this is told of each boss that is beaten.</summary>
public interface IBossDeathListener
{
    void BossKilled();
}

/// <summary>Who is fought.</summary>
public sealed class BossInfoProvider : IBossFightListener
{
    /// <summary>From the first sign of a boss until he is beaten.</summary>
    public bool IsFighting { get; private set; }

    /// <summary>Fights in this run so far, the present one included.</summary>
    public int BossIndex { get; private set; }

    /// <summary>As the tables call the last who came; empty before the first.</summary>
    public string BossName { get; private set; } = "";

    /// <summary>A second boss of the same fight changes nothing.</summary>
    public void RegisterBoss(string name)
    {
        if (!IsFighting)
        {
            IsFighting = true;
            BossIndex++;
            BossName = name;
        }
    }

    public void OnStartFight()
    {
    }

    public void OnEndFight() => IsFighting = false;
}

/// <summary>The health of all bosses of the fight together.</summary>
public sealed class BossHpProvider
{
    /// <summary>-1 while there is no boss.</summary>
    public float Value { get; private set; } = -1;

    public float Percent { get; private set; }

    public void SetBossHp(float value, float max) => (Value, Percent) = (value, max > 0 ? value / max : 0);

    public void Reset() => SetBossHp(-1, 0);
}

/// <summary>A boss comes: the crowd makes room for him and leaves nothing.</summary>
public sealed class PrepareBossWaveSystem(World world, IReadOnlyList<IBossFightListener> listeners) : OneShotSystem(world)
{
    private readonly Query enemies = world.With<EnemyTag>().Without<BossTag, DestroyEntityTag>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();

    protected override void Run()
    {
        foreach (IBossFightListener listener in listeners)
        {
            Safely.Run(listener.OnStartFight, "A boss fight begins");
        }

        CommandBuffer commands = endSimulation.CreateBuffer();
        foreach (EntityRow enemy in enemies)
        {
            commands.Add(enemy, new DestroyEntityTag { DoNotProduceDrops = true });
            commands.Add(enemy, default(KilledWhenBossPrepareTag));
        }
    }
}

/// <summary>Follows the bosses' health. When none is left, the fight is over.</summary>
public sealed class DetectBossDeathSystem(
    World world, BossHpProvider health, IReadOnlyList<IBossFightListener> fightListeners, IReadOnlyList<IBossDeathListener> deathListeners)
    : EntitySystem(world, world.With<BossTag, HitPoints>())
{
    private readonly Components<HitPoints> healths = world.Of<HitPoints>();
    private readonly Components<DestroyEntityTag> deaths = world.Of<DestroyEntityTag>();
    private readonly EndWithBossSystem farewell = world.Systems.Get<EndWithBossSystem>();

    /// <summary>What the fallen bosses of this fight had at most: their share stays empty, so that the rest never looks healthier for it.</summary>
    private float fallen;

    protected override void OnUpdate()
    {
        float value = 0, max = 0;
        int alive = 0;
        bool isCleared = false;
        foreach (EntityRow boss in Entities)
        {
            if (!deaths.Has(boss))
            {
                alive++;
                value += Math.Max(healths[boss].Value, 0);
                max += healths[boss].MaxValue;
                continue;
            }

            fallen += healths[boss].MaxValue;

            if (deaths[boss].SkipAnimation)
            {
                // Nobody has won when the arena is cleared away.
                isCleared = true;
                continue;
            }

            foreach (IBossDeathListener listener in deathListeners)
            {
                Safely.Run(listener.BossKilled, "A boss is beaten");
            }
        }

        health.SetBossHp(value, max + fallen);
        if (alive > 0)
        {
            return;
        }

        fallen = 0;

        health.Reset();
        if (!isCleared)
        {
            EndFight();
        }
    }

    private void EndFight()
    {
        foreach (IBossFightListener listener in fightListeners)
        {
            // Whoever fails mustn't keep the others from hearing it: the night stands still until they do.
            Safely.Run(listener.OnEndFight, "A boss fight is over");
        }

        farewell.Activate();
    }
}

/// <summary>Belongs to a boss fight, and ends when that is over.</summary>
public struct KillWithBoss
{
    /// <summary>Seconds that it stays.</summary>
    public float Delay;
}

/// <summary>All that belonged to a boss fight goes with the boss. In the frame after his last, as only then his last shots are there.</summary>
public sealed class EndWithBossSystem(World world) : OneShotSystem(world)
{
    private readonly Query companions = world.With<KillWithBoss>().Without<DestroyEntityTag>();
    private readonly Components<KillWithBoss> delays = world.Of<KillWithBoss>();

    protected override void Run()
    {
        CommandBuffer commands = World.CreateBuffer();
        foreach (EntityRow companion in companions)
        {
            float delay = delays[companion].Delay;
            if (delay > 0)
            {
                commands.Add(companion, new EntityLifetime(delay));
            }
            else
            {
                commands.Add(companion, default(DestroyEntityTag));
            }
        }

        commands.Play();
    }
}
