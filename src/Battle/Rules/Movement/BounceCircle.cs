namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>An item on a flying thing that turns back at the rim.</summary>
/// <param name="Center">Null for the middle of the picture.</param>
public readonly record struct BounceCircle(float Radius, Vector2? Center = null);
