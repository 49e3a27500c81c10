namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Can be thrown back, by blows stronger than this.</summary>
public struct ImpulseTaker
{
    public float Value;
}
