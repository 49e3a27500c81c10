namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Points where it flies.</summary>
public struct LookAtMovingDirection;
