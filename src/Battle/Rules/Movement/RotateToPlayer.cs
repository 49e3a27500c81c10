namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Points at the hero.</summary>
public struct RotateToPlayer;
