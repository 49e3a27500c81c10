using Brightloom.Vantra.Battle.Stage;

namespace Brightloom.Vantra.Meta.Progression.BattleStart;

/// <summary>Leads the player from the lobby into a battle.</summary>
public interface IBattleStarter
{
    /// <summary>Over when the level is there. False if it can't be played: then the player is in the lobby again.</summary>
    Task<bool> Start(IEpisodeInfo episode, BattleMode battleMode);
}
