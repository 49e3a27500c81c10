namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Throws back whom it hurts.</summary>
public struct ImpulseDealer
{
    public float Value;
}
