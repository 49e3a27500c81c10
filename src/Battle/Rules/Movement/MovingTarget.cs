namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>A place to steer towards.</summary>
public struct MovingTarget
{
    public Vector2 Position;
}
