namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Slows every enemy inside. It grows with the scale of its entity.</summary>
public struct SlowField
{
    public float Radius;

    /// <summary>The share of their speed that it takes, from 0 to 1.</summary>
    public float Slowing;
}
