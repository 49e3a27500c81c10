namespace Brightloom.Vantra.Meta.Progression;

/// <summary>Leads the player from the lobby into a battle.</summary>
public interface IBattleStarter
{
    /// <summary>Over when the level is there.</summary>
    Task Start(IEpisodeInfo episode);
}
