/*
 * Registers the lobby's navigation services and the notifiers for missing currency as singletons.
 */
using Brightloom.Vantra.Meta.Redirects;

namespace Brightloom.Vantra.Meta.Lobby;

/// <summary>Binds what leads the player from one place of the lobby to another.</summary>
[Install]
internal sealed class LobbyInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        // Both interfaces must share one instance, or SwitchTo would raise TabSwitched where no
        // listener subscribed.
        services.Add<ILobbyTabsSwitcher, ILobbyTabsSwitcherEventEmitter>().ImplementedBy<LobbyTabsSwitcher>().AsSingleton();
        services.Add<IShopOpener>().ImplementedBy<ShopOpener>().AsSingleton();
        // Notifiers share one interface; CanNotifyAbout tells which currency each answers for.
        services.Add<INotEnoughCurrencyNotifier>().ImplementedBy<NotEnoughCoinsNotifier>().AsSingleton();
        services.Add<INotEnoughCurrencyNotifier>().ImplementedBy<NotEnoughGemsNotifier>().AsSingleton();
    }
}
