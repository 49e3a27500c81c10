namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>How much an entity hurts whoever of the other side it touches.</summary>
public struct DamageAmount
{
    public float BaseValue;

    public float Multiplier;

    /// <summary>Hurts once for as long as the touch lasts, otherwise again and again.</summary>
    public bool OncePerCollision;

    public readonly float Value => BaseValue * Multiplier;
}
