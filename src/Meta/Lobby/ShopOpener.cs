using Brightloom.Engine.Ui.Controls;
using Brightloom.Vantra.Meta.Economy.Store;
using Brightloom.Vantra.Meta.Features;
using Brightloom.Vantra.Meta.Storefront;
using Brightloom.Vantra.Meta.Storefront.DailyDeals;
using Brightloom.Vantra.Meta.Storefront.Gems;
using Brightloom.Vantra.Meta.Storefront.GoldPacks;

namespace Brightloom.Vantra.Meta.Lobby;

/// <summary>Leads the player to the part of the shop that they look for. While the shop is locked it says when that opens.</summary>
public interface IShopOpener
{
    /// <summary>False while the shop is locked; the player reads then when it opens.</summary>
    bool LetsIn();

    /// <summary>Where no gems are sold, the player finds some among the deals of the day.</summary>
    void OpenGemsShop();

    void OpenGoldShop();

    void OpenDailyDeals();
}

/// <inheritdoc cref="IShopOpener"/>
internal sealed class ShopOpener(
    ILobbyTabsSwitcher tabs,
    IWindowCloser windows,
    SceneHost scenes,
    IInAppStore store,
    IMetaFeatureSet features,
    IMetaFeaturesConfig unlocking,
    IQuickPopUp popUp) : IShopOpener
{
    public bool LetsIn()
    {
        bool isUnlocked = features.IsUnlocked<ShopMetaFeature>();
        if (!isUnlocked)
        {
            popUp.Notify(Localize.Key("info.popup.shop", unlocking.ShopAndEquipTutorialUnlockMinute));
        }

        return isUnlocked;
    }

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
        if (!LetsIn())
        {
            return;
        }

        windows.CloseAllWindows();
        tabs.SwitchTo(LobbyTabType.Shop);
        if (scenes.First<TSection>() is { } section)
        {
            section.FindAbove<ScrollView>()!.ScrollToStartOf(section, 0.5f).After(0.1f);
        }
    }
}
