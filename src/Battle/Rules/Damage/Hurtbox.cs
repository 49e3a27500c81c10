namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>
/// A sensor around its parent, the hero, that feels the touch of enemies: so the one hero has a sensor instead of
/// thousands of creeps.
/// </summary>
public struct Hurtbox;
