/*
 * Names the two sides; an unset TeamMarker reads as Player.
 */
namespace Brightloom.Vantra.Battle.Rules.Characters;

public enum TeamId
{
    Player,
    Enemy,
}
