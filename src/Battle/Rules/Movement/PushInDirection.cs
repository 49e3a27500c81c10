namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Runs straight on, whatever is in the way.</summary>
public struct PushInDirection
{
    public Vector2 TargetDirection;
}
