namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>A shot that jumps off whom it has hurt.</summary>
public struct BounceOnHit;
