namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>The name under which an entity's damage is counted.</summary>
public struct DamageSource
{
    public string Id;
}

/// <summary>A hit as the statistics count it.</summary>
/// <param name="FullDamage">What the hit was worth, before any defence.</param>
/// <param name="Source">The <see cref="DamageSource"/> of whoever dealt it.</param>
/// <param name="WaveNumber">That of the enemy who took or dealt it; -1 for none.</param>
public readonly record struct DamageStat(
    float ActualDamage, float FullDamage, TeamId Victim, string Source, int WaveNumber, bool IsSummon, bool IsDeadly);

/// <summary>The health an entity has lost in this frame.</summary>
public struct FrameReceivedActualDamage
{
    public float MeleeValue { get; private set; }

    public float ProjectileValue { get; private set; }

    public bool MeleeDamageReceived { get; private set; }

    public bool ProjectileDamageReceived { get; private set; }

    /// <summary>Who dealt it last; it stays beyond the frame.</summary>
    public string? LastSource { get; private set; }

    public readonly bool DamageReceived => MeleeDamageReceived || ProjectileDamageReceived;

    public void Register(float damage, DamageType type, string source)
    {
        LastSource = source;
        if (type == DamageType.Melee)
        {
            MeleeDamageReceived = true;
            MeleeValue += damage;
        }
        else
        {
            ProjectileDamageReceived = true;
            ProjectileValue += damage;
        }
    }

    public void Reset() => this = new FrameReceivedActualDamage { LastSource = LastSource };
}

public sealed class ClearFrameActualDamageSystem(World world) : EntitySystem(world, world.With<FrameReceivedActualDamage>())
{
    private readonly Components<FrameReceivedActualDamage> received = world.Of<FrameReceivedActualDamage>();

    protected override void OnUpdate()
    {
        foreach (EntityRow target in Entities)
        {
            if (received[target].DamageReceived)
            {
                received[target].Reset();
            }
        }
    }
}

/// <summary>The enemies beaten in this run.</summary>
public sealed class KilledEnemies
{
    public int Amount { get; private set; }

    public Vector2 LastPosition { get; private set; }

    internal void Register(Vector2 position)
    {
        LastPosition = position;
        Amount++;
    }
}
