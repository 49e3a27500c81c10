using System.Numerics;

namespace Brightloom.Engine.Physics;

/// <summary>
/// Lets an entity meet others. All fields may change at any time; remove the component and the entity is out of reach.
/// The entity's scale and angle apply to the shape.
/// </summary>
public struct Collider
{
    public ColliderKind Kind;

    /// <summary>What this is, as category bits.</summary>
    public uint Category;

    /// <summary>
    /// The categories this reacts to: what a sensor reports, and what a body gives way to. It goes one way, so a hero whose
    /// mask leaves out creeps walks through them, while creeps that name the hero step aside.
    /// </summary>
    public uint Mask;

    public Shape Shape;

    /// <summary>Where the latest step left the entity, if it has taken part in one.</summary>
    internal Vector2? LastPosition;
}
