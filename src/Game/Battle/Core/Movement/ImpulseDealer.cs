namespace Brightloom.Vantra.Battle.Core.Movement;

/// <summary>Throws back whom it hurts.</summary>
public struct ImpulseDealer
{
    public float Value;
}
