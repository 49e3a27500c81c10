/*
 * Plays the purchase of an episode pack through two games in a row, and recomputes what the
 * content of each pack would cost singly. Start opens a game with play money on the folder of the
 * test and waits for the lobby. The second game learns of the purchase from that folder, so the
 * first one is disposed before it starts.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Economy.Prices;
using Brightloom.Vantra.Meta.Economy.Store;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Meta.Storefront.Chests;
using Brightloom.Vantra.Meta.Storefront.DailyDeals;
using Brightloom.Vantra.Meta.Storefront.EpisodePacks;
using Brightloom.Vantra.Meta.Storefront.Gems;
using Brightloom.Vantra.Meta.Storefront.GoldPacks;
using Brightloom.Vantra.Meta.Watch;

namespace Brightloom.Vantra.Tests.Meta.Storefront;

public sealed class EpisodePacksTests
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so the games of one test share this
    /// folder.
    /// </summary>
    private readonly UserFolder folder = UserFolder.Temporary();

    [Fact]
    public void A_pack_opens_with_its_night_and_is_sold_once()
    {
        using (TestGame game = Start())
        {
            Assert.Equal([1], Offered(game));
            game.Resolve<IStagesProgressionTracker>().Track(BattleResult.Victory(0, 0, []));
            Assert.Equal([1, 2], Offered(game));

            IInAppStore store = game.Resolve<IInAppStore>();
            _ = store.Buy(store.All<EpisodePack>()[0]);
            game.Play(1);
            game.Tap("Pay");
            game.Play(1);
            game.SeeAll();
            Assert.Equal(1, (int)game.Resolve<IWallet>().GetAmountOf<GoldKey>());
        }

        using TestGame next = Start();
        Assert.Equal([2], Offered(next));
    }

    [Fact]
    public void An_old_price_is_what_the_content_costs_singly()
    {
        using TestGame game = Start();
        SingleCurrencyStoreItemConfig gems = game.Resolve<ICurrencyStoreCatalogConfig>().Values[0];
        GoldPackConfig gold = game.Resolve<IGoldPacksConfig>().Values[0];
        var key = (AlternateCurrencyPrice)game.Resolve<IShopChestsConfig>().GetById("chest_gold")!.Price.CreatePrice();
        DailyDealConfigRecord drafts = Enumerable.Range(1, DailyDealsHandler.Slots).SelectMany(game.Resolve<IDailyDealsConfig>().GetConfigsForSlot)
            .First(deal => deal is { Type: DailyDealType.Drafts, Currency: "gems" });

        Assert.All(game.Resolve<IEpisodePacksConfig>().Values, pack =>
        {
            // Gold that one gem buys at the pack's own episode: with 10 gold a minute, 60 minutes
            // and 30 gems it is 20. The cast keeps the fraction.
            double goldForAGem = (double)game.Resolve<IWatchConfig>().GetGoldIncomePerMinute(pack.Episode) * gold.Time / gold.Gems;
            double inGems = pack.Gems
                + (pack.Gold / goldForAGem)
                + (pack.GoldKeys * key.Alternate.BaseAmount)
                + (pack.Drafts * (double)drafts.CurrencyValue / drafts.Amount);
            // The first gem pack sets the rate, its amount for 0.99. At 100 gems for 0.99, a
            // content worth 500 gems costs 4.95, and an old price from 2.95 to 4.95 passes.
            double singly = inGems / gems.Amount * 0.99;
            Assert.InRange(pack.OldPrice, singly - 2, singly);
        });
    }

    private static int[] Offered(TestGame game) => [.. game.Resolve<IAvailableEpisodePacksProvider>().Packs.Select(pack => pack.Episode)];

    private TestGame Start()
    {
        var game = new TestGame(Platform.Headless() with { Folder = folder }, withPlayMoney: true);
        game.WaitForLobby();
        return game;
    }
}
