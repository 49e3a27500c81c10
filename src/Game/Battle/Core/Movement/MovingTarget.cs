using System.Numerics;

namespace Brightloom.Vantra.Battle.Core.Movement;

/// <summary>A place to steer towards.</summary>
public struct MovingTarget
{
    public Vector2 Position;
}
