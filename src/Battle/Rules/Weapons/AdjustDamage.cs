namespace Brightloom.Vantra.Battle.Rules.Weapons;

/// <summary>Deals a multiple of the hero's attack as it is at the moment.</summary>
public struct AdjustDamage
{
    public float Multiplier;
}
