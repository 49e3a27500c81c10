namespace Brightloom.Vantra.Meta.Lobby;

/// <summary>Leads the player to a place of the lobby, from anywhere in the game.</summary>
public interface ILobbyTabsSwitcher
{
    void SwitchTo(LobbyTabType tab);

    /// <summary>To the battle, or once to the place chosen by <see cref="SetReturningTab"/>.</summary>
    void SwitchToDefault();

    /// <summary>The lobby opens there the next time the player comes back to it.</summary>
    void SetReturningTab(LobbyTabType tab);
}
