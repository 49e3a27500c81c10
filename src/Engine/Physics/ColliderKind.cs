namespace Brightloom.Engine.Physics;

/// <summary>What a collider does when it meets another.</summary>
public enum ColliderKind : byte
{
    /// <summary>Reports what it overlaps and moves nothing: shots, damage zones, pick-up ranges.</summary>
    Sensor,

    /// <summary>Gives way softly to other bodies and is stopped by walls: the hero, creeps.</summary>
    Body,

    /// <summary>Never moves and lets no body through.</summary>
    Wall,
}
