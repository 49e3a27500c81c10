namespace Brightloom.Vantra.Battle.Rules.Characters;

/// <summary>Its death is no kill, and what it suffers counts nowhere.</summary>
public struct DoNotCountInStatisticsTag;
