namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Flies along a direction, through everything; zero stands still.</summary>
public struct MoveInDirection
{
    public Vector2 TargetDirection;
}
