/*
 * Marks a shot of the main weapon by presence alone.
 */
namespace Brightloom.Vantra.Battle.Core.Damage;

public struct MainWeaponShotTag;
