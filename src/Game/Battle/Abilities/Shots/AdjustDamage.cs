namespace Brightloom.Vantra.Battle.Abilities.Shots;

/// <summary>Deals a multiple of the hero's attack as it is at the moment.</summary>
public struct AdjustDamage
{
    public float Multiplier;
}
