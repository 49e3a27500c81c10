/*
 * Holds the hero's critical hit values, which AdjustPlayerCriticalHitChanceSystem copies to its
 * followers.
 */
namespace Brightloom.Vantra.Battle.Core.Characters;

public struct PlayerCriticalHitChanceReference
{
    /// <summary>From 0 to 1.</summary>
    public float Chance;

    public float Multiplier;
}
