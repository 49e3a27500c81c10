/*
 * Covers the daily deals from their selection to their purchase. Each test has its own folder and
 * manual clock, and every game it starts uses both, so a restart keeps the player's data while the
 * test decides how much time has passed. The tests look in turn at which deals appear, at what the
 * next piece of a deal costs, and at a purchase made through the windows.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Framework.Connectivity;
using Brightloom.Framework.RefreshTime;
using Brightloom.Framework.Tests.Time;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Economy.Prices;
using Brightloom.Vantra.Meta.Economy.Purchases;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Rewards;
using Brightloom.Vantra.Meta.Lobby;
using Brightloom.Vantra.Meta.Rewards.Model;
using Brightloom.Vantra.Meta.Storefront.DailyDeals;
using Brightloom.Vantra.Style.Look;

namespace Brightloom.Vantra.Tests.Meta.Storefront;

public sealed class DailyDealsTests
{
    private readonly ManualTime device = new("2026-05-10 12:00");
    private readonly UserFolder folder = UserFolder.Temporary();

    [Fact]
    public void There_are_six_deals_a_day_the_same_after_a_restart_and_others_on_the_next_day()
    {
        Reward[] first = SeeDeals(TimeSpan.Zero);

        // The clock goes from 12:00 to 18:00 on the same day, across a restart, and the deals must
        // be the same.
        Assert.Equal(first, SeeDeals(TimeSpan.FromHours(6)));
        // Adds thirty more days to the first, each seen by a newly started game.
        Reward[][] days = [first, .. Enumerable.Range(0, 30).Select(_ => SeeDeals(TimeSpan.FromDays(1)))];

        Assert.All(days, deals => Assert.Equal(DailyDealsHandler.Slots, deals.Length));
        // Compares the days by the text of their deals: as many different texts as days means that
        // no day repeats another in full. Single deals may well come back.
        Assert.Equal(days.Length, days.Select(deals => string.Join(' ', deals.AsEnumerable())).Distinct().Count());
    }

    /// <summary>
    /// With 1 free, 2 for adverts and a limit of 4, the first is free, the second and third cost an
    /// advert, the fourth costs 70 gold and then none is left. Without a connection the free one is
    /// priced as an advert, while the price in gold stays.
    /// </summary>
    [Theory]
    [InlineData(0, true, "free")]
    [InlineData(1, true, "advert")]
    [InlineData(2, true, "advert")]
    [InlineData(3, true, "70 gold")]
    [InlineData(4, true, "sold out")]
    [InlineData(0, false, "advert")]
    [InlineData(3, false, "70 gold")]
    public void A_deal_is_free_first_then_for_an_advert_then_for_money_until_there_is_none_left(int taken, bool isOnline, string expected)
    {
        using TestGame game = Start();
        var config = new DailyDealConfigRecord { Slot = 2, Limit = 4, FreeAmount = 1, AdsAmount = 2, Currency = "gold", CurrencyValue = 70 };
        var deal = new DailyDeal(config, new DraftsReward(EquipmentType.Belt, 3));
        for (int i = 0; i < taken; i++)
        {
            // Purchases are only logged, not made, because the price depends on how often the deal
            // was taken.
            game.Resolve<IPurchaseHistory>().LogPurchase(deal);
        }

        if (!isOnline)
        {
            game.Resolve<IConnectivityDebug>().ForceDisableConnectivity();
        }

        // Availability is asked first, so a deal that has run out is never priced.
        string price = !game.Resolve<IDailyDealsHandler>().IsAvailableToBuy(deal) ? "sold out" : game.Resolve<IPriceFactory>().PreparePriceFor(deal) switch
        {
            FreePrice => "free",
            AdPrice => "advert",
            SingleCurrencyPrice { Currency: var money } => $"{money.BaseAmount} {money.CurrencyType.Alias}",
            _ => "",
        };
        Assert.Equal(expected, price);
    }

    /// <summary>However fast they tap.</summary>
    [Fact]
    public void An_item_is_paid_once_and_lies_there_again_on_the_next_day()
    {
        using TestGame game = Start();
        game.Resolve<IWallet>().Add(CurrencyExt.Of<HardCurrency>(2000), ResourceOrigin.Free);
        game.UnlockShop();
        game.Resolve<IShopOpener>().OpenDailyDeals();
        game.Play(1);
        // Looks the views up anew on each call, because the shop is opened a second time further
        // down.
        DailyDealView[] Views() => [.. game.Loop.Scenes.All<DailyDealView>()];
        // The test relies on the last view holding equipment sold for hard currency; the cast and
        // the wallet check below would fail otherwise.
        DailyDealView item = Views()[^1];
        int price = item.Deal.Config.CurrencyValue;

        item.FindBelow<ActionButton>()[0].Click();
        game.Play(0.5);
        ActionButton buy = game.Loop.Scenes.First<EquipmentDealDetailsWindow>()!.Object.FindBelow<ActionButton>().Single(button => button.Tone == ButtonTone.Call);
        // Two clicks with no step of the game between them, so the second comes before any window
        // could close.
        buy.Click();
        buy.Click();
        game.SeeAll();

        // One price and one item: the second click has neither paid nor delivered again.
        Assert.Equal(2000 - price, (int)game.Resolve<IWallet>().GetAmountOf<HardCurrency>());
        Assert.Equal(((EquipmentReward)item.Deal.Content).EquipId, Assert.Single(game.Resolve<IInventory>().Items).Id);
        Assert.True(item.IsSoldOut);

        // Moves the clock just to the refresh, while the game keeps running. This time no restart
        // brings the new deals.
        device.Pass(game.Resolve<IRefreshTime>().TimeTillRefresh);
        game.Resolve<IShopOpener>().OpenDailyDeals();
        game.Play(1);
        Assert.Equal(DailyDealsHandler.Slots, Views().Count(view => !view.IsSoldOut));
    }

    private Reward[] SeeDeals(TimeSpan later)
    {
        // Time passes before the game starts, so the deals are those of the new moment. The game
        // is disposed on return, before the next one opens the same folder.
        device.Pass(later);
        using TestGame game = Start();
        return [.. game.Resolve<IDailyDealsHandler>().GetCurrentDeals().Select(deal => deal.Content)];
    }

    private TestGame Start()
    {
        var game = new TestGame(Platform.Headless() with { Folder = folder, Time = device });
        game.WaitForLobby();
        return game;
    }
}
