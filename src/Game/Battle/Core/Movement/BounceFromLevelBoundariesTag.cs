namespace Brightloom.Vantra.Battle.Core.Movement;

/// <summary>In a template: each copy turns back at the walls of the stage.</summary>
public struct BounceFromLevelBoundariesTag;
