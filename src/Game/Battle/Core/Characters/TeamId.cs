/*
 * Tells the hero's side from the enemies'; Player is the default value.
 */
namespace Brightloom.Vantra.Battle.Core.Characters;

public enum TeamId
{
    Player,
    Enemy,
}
