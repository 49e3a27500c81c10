namespace Brightloom.Vantra.Battle.Rules.Characters;

/// <summary>Every enemy, bosses included, also while its body unravels.</summary>
public struct EnemyTag;
