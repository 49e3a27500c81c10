namespace Brightloom.Vantra.Battle.Rules.Characters;

/// <summary>An enemy called by another one.</summary>
public struct SummonTag;
