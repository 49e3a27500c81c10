using System.Numerics;

namespace Brightloom.Engine.Physics;

/// <summary>All that a step keeps about a collider besides its position and filter.</summary>
internal struct Placed
{
    public ColliderKind Kind;
    public float Angle;
    public float Scale;
    public Vector2 Velocity;
    public Vector2 CameFrom;

    /// <summary>The way a fast sensor has just flown; zero for all others.</summary>
    public Vector2 Path;

    public int FirstShape;
    public int ShapeCount;

    /// <summary>Half the size of the narrowest shape.</summary>
    public float Thickness;

    /// <summary>From the position to the lower left and upper right corner of the rectangle around all shapes.</summary>
    public Vector2 ReachDown;

    public Vector2 ReachUp;

    public readonly float Area => (ReachUp.X - ReachDown.X) * (ReachUp.Y - ReachDown.Y);
}
