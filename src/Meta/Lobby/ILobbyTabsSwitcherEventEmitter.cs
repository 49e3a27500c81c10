namespace Brightloom.Vantra.Meta.Lobby;

public interface ILobbyTabsSwitcherEventEmitter
{
    /// <summary>The player is to see this place; it may be the one they are at.</summary>
    event Action<LobbyTabType>? TabSwitched;
}
