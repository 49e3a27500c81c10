namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Turns towards its <see cref="MovingTarget"/> so that it has turned fully when it gets there.</summary>
public struct TimeBasedRotateToTargetFactor
{
    /// <summary>Seconds before it begins to turn, drawn from the range below when it first flies.</summary>
    public float? Delay;

    public float MinDelay;

    public float MaxDelay;

    /// <summary>Seconds from the first turn to the target; 0 before it.</summary>
    public float FullTime;

    public float CurrentTime;
}
