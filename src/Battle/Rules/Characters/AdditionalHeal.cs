namespace Brightloom.Vantra.Battle.Rules.Characters;

/// <summary>Points that the hero's growth adds to all that heals him at once.</summary>
public struct AdditionalHeal
{
    public float Value;
}
