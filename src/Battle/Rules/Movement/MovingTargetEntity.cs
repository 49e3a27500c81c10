namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Whom to steer towards.</summary>
public struct MovingTargetEntity
{
    public Entity Entity;
}
