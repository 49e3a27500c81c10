namespace Brightloom.Vantra.Battle.Core.Damage;

/// <summary>Destroys shots that can be destroyed.</summary>
public struct DamageDestroyerTag;
