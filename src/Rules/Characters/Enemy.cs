namespace Brightloom.Vantra.Battle.Rules.Characters;

/// <summary>Every enemy, bosses included, also while its body unravels.</summary>
public struct EnemyTag;

public struct EliteEnemyTag;

/// <summary>Bosses are neither killed at once nor brought back when they fall behind.</summary>
public struct BossTag;

/// <summary>An enemy called by another one.</summary>
public struct SummonTag;

/// <summary>A flying enemy: it may appear outside the walls.</summary>
public struct IgnoreStageBoundariesTag;

/// <summary>Its death is no kill, and what it suffers counts nowhere.</summary>
public struct DoNotCountInStatisticsTag;

/// <summary>How many cells of the spawn grid a newcomer takes up.</summary>
public readonly record struct SpawnableBounds(int Width, int Height)
{
    public override string ToString() => $"{Width}x{Height}";
}
