using Brightloom.Engine.Ui.Controls;
using Brightloom.Vantra.Meta.Economy.Store;
using Brightloom.Vantra.Meta.Storefront.DailyDeals;
using Brightloom.Vantra.Meta.Storefront.Gems;
using Brightloom.Vantra.Meta.Storefront.GoldPacks;

namespace Brightloom.Vantra.Meta.Lobby;

/// <summary>Leads the player to the part of the shop that they look for.</summary>
public interface IShopOpener
{
    /// <summary>Where no gems are sold, the player finds some among the deals of the day.</summary>
    void OpenGemsShop();

    void OpenGoldShop();

    void OpenDailyDeals();
}

/// <inheritdoc cref="IShopOpener"/>
internal sealed class ShopOpener(ILobbyTabsSwitcher tabs, IWindowCloser windows, SceneHost scenes, IInAppStore store) : IShopOpener
{
    public void OpenGemsShop()
    {
        if (store.All<SingleCurrencyStoreItem>().Count > 0)
        {
            Open<GemsShopLobbyTabSection>();
        }
        else
        {
            OpenDailyDeals();
        }
    }

    public void OpenGoldShop() => Open<GoldShopLobbyTabSection>();

    public void OpenDailyDeals() => Open<DailyDealsShopLobbyTabSection>();

    /// <summary>Looks for the section each time: the lobby builds its tabs anew in another language.</summary>
    private void Open<TSection>()
        where TSection : Element
    {
        windows.CloseAllWindows();
        tabs.SwitchTo(LobbyTabType.Shop);
        if (scenes.First<TSection>() is { } section)
        {
            section.FindAbove<ScrollView>()!.ScrollToStartOf(section, 0.5f).After(0.1f);
        }
    }
}
