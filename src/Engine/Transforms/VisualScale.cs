using System.Numerics;

namespace Brightloom.Engine.Transforms;

/// <summary>
/// Stretches the picture of an entity and of its children without touching what it is: squash when hit, a bar that
/// empties, -1 to mirror.
/// </summary>
public struct VisualScale
{
    public Vector2 Value;
}
