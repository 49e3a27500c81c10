namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>How eagerly a flying thing turns towards its target.</summary>
public struct TargetFactor
{
    /// <summary>The share of the turn made in a second; it grows with time.</summary>
    public float Value;

    /// <summary>Seconds before it begins to turn, drawn from the range below when it first flies.</summary>
    public float? Delay;

    public float MinDelay;

    public float MaxDelay;
}
