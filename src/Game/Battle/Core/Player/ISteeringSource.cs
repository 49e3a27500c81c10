namespace Brightloom.Vantra.Battle.Core.Player;

/// <summary>Who steers the hero: the player, or a simulation in his place.</summary>
public interface ISteeringSource
{
    Steering Get();
}
