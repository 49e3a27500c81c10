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

public interface ILobbyTabsSwitcherEventEmitter
{
    /// <summary>The player is to see this place; it may be the one they are at.</summary>
    event Action<LobbyTabType>? TabSwitched;
}

/// <summary>The places of the lobby. Configurations name them, so the numbers stay.</summary>
public enum LobbyTabType
{
    Shop = 0,
    Battle = 1,
    Equip = 2,
    Evolve = 3,
    Trials = 4,
}

/// <inheritdoc cref="ILobbyTabsSwitcher"/>
internal sealed class LobbyTabsSwitcher : ILobbyTabsSwitcher, ILobbyTabsSwitcherEventEmitter
{
    private LobbyTabType defaultTab = LobbyTabType.Battle;

    public event Action<LobbyTabType>? TabSwitched;

    public void SwitchTo(LobbyTabType tab) => TabSwitched.Raise(tab);

    public void SwitchToDefault()
    {
        LobbyTabType tab = defaultTab;
        defaultTab = LobbyTabType.Battle;
        SwitchTo(tab);
    }

    public void SetReturningTab(LobbyTabType tab) => defaultTab = tab;
}

/// <summary>Binds what leads the player from one place of the lobby to another.</summary>
[Install]
internal sealed class LobbyInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<ILobbyTabsSwitcher, ILobbyTabsSwitcherEventEmitter>().ImplementedBy<LobbyTabsSwitcher>().AsSingleton();
        services.Add<IShopOpener>().ImplementedBy<ShopOpener>().AsSingleton();
        services.Add<INotEnoughCurrencyNotifier>().ImplementedBy<NotEnoughCoinsNotifier>().AsSingleton();
        services.Add<INotEnoughCurrencyNotifier>().ImplementedBy<NotEnoughGemsNotifier>().AsSingleton();
        services.Add<INotEnoughCurrencyNotifier>().ImplementedBy<NotEnoughAtomNotifier>().AsSingleton();
        services.Add<INotEnoughCurrencyNotifier>().ImplementedBy<NotEnoughSilverKeysNotifier>().AsSingleton();
    }
}
