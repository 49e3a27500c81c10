using System.Numerics;

namespace Brightloom.Engine.Physics;

/// <summary>
/// How far the physics step moves an entity in a second, with or without a collider; a child is carried by its parent
/// instead. Collisions don't change it: a creep that is held up keeps pressing on.
/// </summary>
public struct Velocity
{
    public Vector2 Value;
}
