namespace Brightloom.Vantra.Battle.Core.Damage;

/// <summary>A shot that a <see cref="DamageDestroyerTag"/> destroys.</summary>
public struct DamageDestroyableTag;
