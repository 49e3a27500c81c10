namespace Brightloom.Vantra.Battle.Rules.Weapons;

/// <summary>Deals a multiple of the health that the hero won back in the frame before.</summary>
public struct AdjustDamageToHealing
{
    public float Multiplier;

    /// <summary>Keeps what it dealt in its first frame.</summary>
    public bool Once;

    public bool IsAdjusted;
}
