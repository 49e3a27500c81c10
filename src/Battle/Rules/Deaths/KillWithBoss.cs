namespace Brightloom.Vantra.Battle.Rules.Deaths;

/// <summary>Belongs to a boss fight, and ends when that is over.</summary>
public struct KillWithBoss
{
    /// <summary>Seconds that it stays.</summary>
    public float Delay;
}
