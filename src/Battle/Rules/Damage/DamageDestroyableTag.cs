namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>A shot that a <see cref="DamageDestroyerTag"/> destroys.</summary>
public struct DamageDestroyableTag;
