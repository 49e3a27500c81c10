namespace Brightloom.Vantra.Battle.Core.Characters;

/// <summary>Its death is no kill, and what it suffers counts nowhere.</summary>
public struct DoNotCountInStatisticsTag;
