namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Runs at the hero.</summary>
public struct ChasePlayer
{
    public bool IsPaused;
}
