namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Thrown back: until this ends, the entity flies on as it was thrown.</summary>
public struct FreezeMovement
{
    /// <summary>Seconds left.</summary>
    public float Value;
}
