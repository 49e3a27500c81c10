namespace Brightloom.Vantra.Battle.Core.Movement;

/// <summary>Runs at the hero.</summary>
public struct ChasePlayer
{
    public bool IsPaused;
}
