namespace Brightloom.Vantra.Battle.Rules.Characters;

/// <summary>A flying enemy: it may appear outside the walls.</summary>
public struct IgnoreStageBoundariesTag;
