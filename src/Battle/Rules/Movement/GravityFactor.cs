namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Bends the flight of a <see cref="MoveInDirection"/>.</summary>
public struct GravityFactor
{
    /// <summary>Speed gained in a second.</summary>
    public Vector2 Value;
}
