namespace Brightloom.Vantra.Battle.Core.Characters;

/// <summary>Points that the hero's growth adds to all that heals him at once.</summary>
public struct AdditionalHeal
{
    public float Value;
}
