/*
 * Marks an elite enemy by its presence alone, without data.
 */
namespace Brightloom.Vantra.Battle.Core.Characters;

public struct EliteEnemyTag;
