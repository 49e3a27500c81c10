/*
 * An empty marker without data: only its presence on an entity counts.
 */
namespace Brightloom.Vantra.Battle.Rules.Damage;

public struct MainWeaponShotTag;
