/*
 * Marks an entity by its mere presence and carries no data.
 */
namespace Brightloom.Vantra.Battle.Rules.Characters;

public struct EliteEnemyTag;
