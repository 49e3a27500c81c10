/*
 * Follows one gold pack from free to advert to gems, through the price factory and through the
 * button in the shop. Open starts a game on a clock moved by hand, puts the given pack in place of
 * the configured ones and loads the lobby again. The tests then log purchases straight into the
 * history or tap the button, and let the game run before they look at the outcome.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Ui.Text;
using Brightloom.Framework.Connectivity;
using Brightloom.Framework.RefreshTime;
using Brightloom.Framework.Tests.Time;
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Economy.Prices;
using Brightloom.Vantra.Meta.Economy.Purchases;
using Brightloom.Vantra.Meta.Lobby;
using Brightloom.Vantra.Meta.Storefront;
using Brightloom.Vantra.Meta.Storefront.GoldPacks;
using Brightloom.Vantra.Meta.Watch;
using Brightloom.Vantra.Style.Look;

namespace Brightloom.Vantra.Tests.Meta.Storefront;

public sealed class GoldPacksTests
{
    /// <summary>
    /// The game takes its time from here, so a test reaches the next day by passing time and does
    /// not wait for it.
    /// </summary>
    private readonly ManualTime device = new("2026-05-10 12:00");

    [Theory]
    [InlineData(0, true, "free")]
    [InlineData(1, true, "advert")]
    [InlineData(2, true, "advert")]
    [InlineData(3, true, "30 gems")]
    [InlineData(0, false, "30 gems")]
    public void A_pack_is_free_first_then_for_an_advert_then_for_gems(int taken, bool isOnline, string expected)
    {
        using TestGame game = Open(new GoldPackConfig { Id = "gold_sock", Time = 60, Free = 1, Ads = 2, Gems = 30 });
        GoldPackOffer offer = Assert.Single(game.Resolve<IGoldPackOffersProvider>().GetCurrentOffers());
        // Each logged purchase counts as a pack taken, without any payment. With one free and two
        // for adverts, counts 1 and 2 give an advert and 3 gives gems; without a connection even
        // count 0 costs gems.
        for (int i = 0; i < taken; i++)
        {
            game.Resolve<IPurchaseHistory>().LogPurchase(offer);
        }

        if (!isOnline)
        {
            game.Resolve<IConnectivityDebug>().ForceDisableConnectivity();
        }

        string price = game.Resolve<IPriceFactory>().PreparePriceFor(offer) switch
        {
            FreePrice => "free",
            AdPrice => "advert",
            SingleCurrencyPrice { Currency: var gems } => $"{gems.BaseAmount} {gems.CurrencyType.Alias}",
            _ => "",
        };
        // The gold is 60 minutes of the income at episode 1, whichever way the pack is paid for.
        Assert.Equal((expected, 60 * game.Resolve<IWatchConfig>().GetGoldIncomePerMinute(1)), (price, offer.GoldAmount));
    }

    [Fact]
    public void The_free_pack_is_given_at_once_and_again_on_the_next_day_that_is_known()
    {
        using TestGame game = Open(new GoldPackConfig { Id = "gold_thimble", Time = 100, Free = 1, Gems = 10 });
        game.UnlockShop();
        game.Resolve<IShopOpener>().OpenGoldShop();
        game.Play(1);

        game.Tap(ButtonOf(game));
        game.Play(1);

        Assert.False(IsFree(game));
        // A free pack is handed over by the tap itself, with no window to confirm it.
        Assert.Empty(game.Loop.Scenes.All<PurchasableRewardWindow>());
        // Passes exactly the time that is left until the daily refresh, which makes the pack free
        // again.
        device.Pass(game.Resolve<IRefreshTime>().TimeTillRefresh);
        game.Play(1);
        Assert.True(IsFree(game));

        // The pack was free a moment ago and is still untaken, so only the lost connection can
        // take the free price away.
        game.Resolve<IConnectivityDebug>().ForceDisableConnectivity();
        game.Play(1);
        Assert.False(IsFree(game));
        Assert.True(game.Shows("No connection: the gifts of the day are waiting for you"));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void What_the_shop_calls_for_is_marked_inside(int taken, bool isMarked)
    {
        using TestGame game = Open(new GoldPackConfig { Id = "gold_sock", Time = 60, Free = 1, Ads = 1, Gems = 30 });
        // Logged before the shop opens, so the view starts with these counts: 0 is free, 1 is for
        // an advert, and 2 costs gems and gets no badge.
        for (int i = 0; i < taken; i++)
        {
            game.Resolve<IPurchaseHistory>().LogPurchase(game.Resolve<IGoldPackOffersProvider>().GetCurrentOffers()[0]);
        }

        game.UnlockShop();
        game.Resolve<IShopOpener>().OpenGoldShop();
        game.Play(1);

        Assert.Equal(isMarked, ButtonOf(game).Badge!.Active);
    }

    [Fact]
    public void What_was_free_when_the_player_saw_it_is_not_charged_without_a_question()
    {
        using TestGame game = Open(new GoldPackConfig { Id = "gold_thimble", Time = 100, Free = 1, Gems = 10 });
        IWallet wallet = game.Resolve<IWallet>();
        wallet.Add(CurrencyExt.Of<HardCurrency>(15), ResourceOrigin.Free);
        game.UnlockShop();
        game.Resolve<IShopOpener>().OpenGoldShop();
        game.Play(1);
        // Uses up the free pack behind the open view. No frame runs between this and the tap, so
        // the button is tapped as the player last saw it.
        game.Resolve<IPurchaseHistory>().LogPurchase(game.Resolve<IGoldPackOffersProvider>().GetCurrentOffers()[0]);

        game.Tap(ButtonOf(game));
        game.Play(1);

        PurchasableRewardWindow question = Assert.Single(game.Loop.Scenes.All<PurchasableRewardWindow>());
        // All 15 gems are still there: the tap has only brought up the question.
        Assert.Equal(15, (int)wallet.GetAmountOf<HardCurrency>());
        ActionButton buy = question.Object.FindBelow<ActionButton>().Single(button => button.Tone == ButtonTone.Call);
        buy.Click();
        // Both clicks come before the next frame. The price of 10 is taken from 15 once, which
        // leaves 5, and the window is gone.
        buy.Click();
        game.Play(1);
        Assert.Equal(5, (int)wallet.GetAmountOf<HardCurrency>());
        Assert.False(question.Exists);
    }

    /// <summary>
    /// Takes the first button of the first offer, which is the right one because Open leaves a
    /// single pack. The gold shop has to be open, or there is no view to search.
    /// </summary>
    private static ActionButton ButtonOf(TestGame game) => game.Loop.Scenes.First<GoldPackOfferView>()!.FindBelow<ActionButton>()[0];

    private static bool IsFree(TestGame game) => ButtonOf(game).FindBelow<Label>().Exists(label => label.Text == "Free");

    private TestGame Open(GoldPackConfig pack)
    {
        var game = new TestGame(Platform.Headless() with { Time = device });
        game.WaitForLobby();
        var packs = (GoldPacksConfig)game.Resolve<IGoldPacksConfig>();
        packs.Values.Clear();
        packs.Values.Add(pack);
        // The pack list was changed under a running lobby, so the lobby is loaded again; the two
        // seconds that follow give it time to come up.
        _ = game.Resolve<IScenesFlow>().ReturnToLobby("Lobby");
        game.Play(2);
        return game;
    }
}
