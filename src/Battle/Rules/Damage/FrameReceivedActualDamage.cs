/*
 * Sums up the damage an entity takes, melee and projectile apart, until Reset empties the sums.
 * Register adds a hit to one of the two and notes its source; the combined properties are worked
 * out from both on each read.
 */
namespace Brightloom.Vantra.Battle.Rules.Damage;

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

    public readonly float OverallValue => MeleeValue + ProjectileValue;

    public void Register(float damage, DamageType type, string source)
    {
        LastSource = source;
        // The flag is set even for a damage of 0, so DamageReceived can be true while OverallValue
        // is 0.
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
