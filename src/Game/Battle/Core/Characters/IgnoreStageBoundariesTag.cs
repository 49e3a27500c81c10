namespace Brightloom.Vantra.Battle.Core.Characters;

/// <summary>A flying enemy: it may appear outside the walls.</summary>
public struct IgnoreStageBoundariesTag;
