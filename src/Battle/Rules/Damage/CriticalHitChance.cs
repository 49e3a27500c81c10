namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>The luck of a shot itself, which adds to the hero's. It needs an <see cref="EntityRandom"/>.</summary>
public struct CriticalHitChance
{
    /// <summary>From 0 to 1.</summary>
    public float Chance;

    /// <summary>Added to the factor of 2 that every critical hit has.</summary>
    public float Multiplier;
}
