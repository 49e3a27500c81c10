/*
 * Checks that the shop's alert is on while something can be had for nothing and off once all of it
 * is taken. The chests are cleared first so that they cannot keep the alert on; what remains are
 * gold packs and daily deals, which the test uses up by writing purchases straight into the
 * history.
 */
using Brightloom.Framework.Alerter;
using Brightloom.Vantra.Meta.Economy.Purchases;
using Brightloom.Vantra.Meta.Storefront.Chests;
using Brightloom.Vantra.Meta.Storefront.DailyDeals;
using Brightloom.Vantra.Meta.Storefront.GoldPacks;

namespace Brightloom.Vantra.Tests.Meta.Storefront;

public sealed class CollectShopAlerterTests
{
    [Fact]
    public void The_shop_calls_while_it_has_something_for_nothing()
    {
        using var game = new TestGame();
        game.WaitForLobby();
        ((ShopChestsConfig)game.Resolve<IShopChestsConfig>()).Chests.Clear();
        Assert.True(game.Resolve<IAlertProvider>().CanBeAlerted("CollectShop"));

        // A day on which the player has taken all there was.
        IPurchaseHistory history = game.Resolve<IPurchaseHistory>();
        // An offer may be free more than once, so each is logged five times. Offers and deals are
        // fetched again in every round and copied into an array before the history changes.
        for (int i = 0; i < 5; i++)
        {
            Array.ForEach([.. game.Resolve<IGoldPackOffersProvider>().GetCurrentOffers()], (GoldPackOffer pack) => history.LogPurchase(pack));
            Array.ForEach([.. game.Resolve<IDailyDealsHandler>().GetCurrentDeals()], (DailyDeal deal) => history.LogPurchase(deal));
        }

        Assert.False(game.Resolve<IAlertProvider>().CanBeAlerted("CollectShop"));
    }
}
