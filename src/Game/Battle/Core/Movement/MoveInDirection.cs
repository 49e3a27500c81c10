using System.Numerics;

namespace Brightloom.Vantra.Battle.Core.Movement;

/// <summary>Flies along a direction, through everything; zero stands still.</summary>
public struct MoveInDirection
{
    public Vector2 TargetDirection;
}
