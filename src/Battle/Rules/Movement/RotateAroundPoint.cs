namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Circles around a place; its <see cref="Movement.MoveInDirection"/> points outwards.</summary>
public struct RotateAroundPoint
{
    public Vector2 Center;

    /// <summary>Radians a second, counter-clockwise.</summary>
    public float Speed;
}
