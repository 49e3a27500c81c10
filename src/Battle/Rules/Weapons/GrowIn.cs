namespace Brightloom.Vantra.Battle.Rules.Weapons;

/// <summary>Begins as a dot and grows to its size.</summary>
public struct GrowIn
{
    /// <summary>Seconds until it is grown.</summary>
    public float Duration;

    public float Elapsed;

    /// <summary>Its full size, taken over when it begins.</summary>
    public float? Scale;
}
