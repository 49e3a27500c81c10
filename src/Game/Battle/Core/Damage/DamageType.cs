/*
 * Names the kinds of damage for DamageMarker; a marker left unset says Melee, while a missing one
 * means projectiles.
 */
namespace Brightloom.Vantra.Battle.Core.Damage;

public enum DamageType
{
    Melee,
    Projectile,
}
