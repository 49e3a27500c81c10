namespace Brightloom.Vantra.Battle.Core.Damage;

/// <summary>Its critical hits follow the hero's.</summary>
public struct AdjustCriticalHitChance;
