namespace Brightloom.Vantra.Battle.Rules.Deaths;

/// <summary>While a shot has this, touches don't end it.</summary>
public struct DelayBeforeDestroyOnCollision
{
    /// <summary>Seconds left.</summary>
    public float Value;
}
