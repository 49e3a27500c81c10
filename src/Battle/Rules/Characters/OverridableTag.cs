namespace Brightloom.Vantra.Battle.Rules.Characters;

/// <summary>
/// A newcomer that doesn't keep the values of its kind: those of its <see cref="EnemyData"/> still have to be set.
/// </summary>
public struct OverridableTag;
