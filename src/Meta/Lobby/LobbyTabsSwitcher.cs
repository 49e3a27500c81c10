namespace Brightloom.Vantra.Meta.Lobby;

/// <inheritdoc cref="ILobbyTabsSwitcher"/>
internal sealed class LobbyTabsSwitcher : ILobbyTabsSwitcher, ILobbyTabsSwitcherEventEmitter
{
    private LobbyTabType defaultTab = LobbyTabType.Battle;

    public event Action<LobbyTabType>? TabSwitched;

    public void SwitchTo(LobbyTabType tab) => TabSwitched?.Invoke(tab);

    public void SwitchToDefault()
    {
        LobbyTabType tab = defaultTab;
        defaultTab = LobbyTabType.Battle;
        SwitchTo(tab);
    }

    public void SetReturningTab(LobbyTabType tab) => defaultTab = tab;
}
