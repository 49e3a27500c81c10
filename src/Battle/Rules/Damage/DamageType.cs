/*
 * Splits damage into two kinds, which FrameReceivedActualDamage sums up apart.
 */
namespace Brightloom.Vantra.Battle.Rules.Damage;

public enum DamageType
{
    Melee,
    Projectile,
}
