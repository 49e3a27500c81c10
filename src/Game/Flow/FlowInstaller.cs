using Brightloom.Vantra.Flow.Intro;
using Brightloom.Vantra.Flow.Lobby;
using Brightloom.Vantra.Flow.Redirects;
using Brightloom.Vantra.Meta.Economy;
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Vantra.Flow;

/// <summary>Binds what leads the player from one place of the game to another.</summary>
[Install]
internal sealed class FlowInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<IScreenFade>().ImplementedBy<ScreenFade>().AsSingleton();
        services.Add<IScenesFlow>().ImplementedBy<ScenesFlow>().AsSingleton();
        services.Add<IShopOpener>().ImplementedBy<ShopOpener>().AsSingleton();
        services.Add<ILobbyTabsSwitcher, ILobbyTabsSwitcherEventEmitter>().ImplementedBy<LobbyTabsSwitcher>().AsSingleton();
        services.Add<INotEnoughCurrencyNotifier>().ImplementedBy<NotEnoughCoinsNotifier>().AsSingleton();
        services.Add<INotEnoughCurrencyNotifier>().ImplementedBy<NotEnoughGemsNotifier>().AsSingleton();
        services.Add<IIntroEventEmitter>().ImplementedBy<IntroEventEmitter>().AsSingleton();
    }
}
