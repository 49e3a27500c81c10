namespace Brightloom.Vantra.Battle.Rules.Player;

/// <summary>Who steers the hero: the player, or a simulation in his place.</summary>
public interface ISteeringSource
{
    Steering Get();
}
