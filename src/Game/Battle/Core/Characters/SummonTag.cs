namespace Brightloom.Vantra.Battle.Core.Characters;

/// <summary>An enemy called by another one.</summary>
public struct SummonTag;
