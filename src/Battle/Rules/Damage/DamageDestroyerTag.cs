namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>Destroys shots that can be destroyed.</summary>
public struct DamageDestroyerTag;
