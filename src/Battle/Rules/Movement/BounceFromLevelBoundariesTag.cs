namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>In a template: each copy turns back at the walls of the stage.</summary>
public struct BounceFromLevelBoundariesTag;
