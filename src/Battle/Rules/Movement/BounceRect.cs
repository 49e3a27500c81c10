namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>An item on a flying thing that turns back at the edges. Of several rectangles it keeps to what they share.</summary>
/// <param name="Size">Null for the size of what the camera sees.</param>
/// <param name="Center">Null for the middle of the picture.</param>
public readonly record struct BounceRect(Vector2? Size = null, Vector2? Center = null);
