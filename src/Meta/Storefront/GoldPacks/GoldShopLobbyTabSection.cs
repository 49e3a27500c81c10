/*
 * Puts a label for the time left and the shelves under the gold sign; the components in their
 * Logic lists do the work.
 */
using Brightloom.Framework.RefreshTime;

namespace Brightloom.Vantra.Meta.Storefront.GoldPacks;

/// <summary>Where gold is given away and sold.</summary>
internal sealed class GoldShopLobbyTabSection : ShopSection
{
    public GoldShopLobbyTabSection()
        : base(Localize.Key("shop.gold"))
    {
        Attach(new Label("", TextRoles.Note) { Logic = [new TimeToRefreshIndicator("refresh.timeLeft")] });
        Attach(new Shelves { Logic = [new GoldPackOffersPanel()] });
    }
}
