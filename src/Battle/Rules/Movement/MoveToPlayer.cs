namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>Steers towards the hero: at once, or with a <see cref="TargetFactor"/> little by little.</summary>
public struct MoveToPlayer;
