/*
 * Checks purchases for real money, mostly with the test class itself as the platform and as the
 * provider of the items. Open builds a store around it, and the test then plays the platform's
 * part by raising Purchased or PurchaseFailed, while lists note what the store asked, told and
 * confirmed. Nothing that uses the lobby or the store works before Open, and what the platform
 * should answer first has to be set before it. Two tests run a whole game with play money instead
 * and look at the files it leaves.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Framework.Connectivity.Internet;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Economy.Store;
using Brightloom.Vantra.Meta.Lobby;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Model;
using Brightloom.Vantra.Meta.Rewards.Pending;
using Brightloom.Vantra.Tools.Screens;
using Keystave.Commands;
using Keystave.Saves;

namespace Brightloom.Vantra.Tests.Meta.Economy;

/// <summary>A store that sells 80 gems, on a platform that does what the test wants.</summary>
public sealed class InAppStoreTests : IPurchasingService, IStoreItemsProvider, IDisposable
{
    private static readonly CurrencyPackReward Gems = new(new CurrencyPackSummary(CurrencyExt.Of<HardCurrency>(80)));

    private readonly Offer offer = new();
    /// <summary>
    /// Requests to the platform and failures told by the store share one list, so an expected text
    /// such as "asked, PlatformPurchasingError:UserCancelled" checks their order too.
    /// </summary>
    private readonly List<string> told = [];
    /// <summary>
    /// Whole seconds from the end of Open to each attempt to reach the platform.
    /// </summary>
    private readonly List<double> attempts = [];
    /// <summary>
    /// One entry for each call, so a transaction confirmed three times is in it three times.
    /// </summary>
    private readonly List<string> confirmed = [];
    private double start;
    private bool hasNetwork = true;
    private bool isReachable = true;
    private TestLobby lobby = null!;
    private InAppStore store = null!;

    public event Action<PlatformPurchase>? Purchased;

    public event Action<string, PlatformFailure>? PurchaseFailed;

    /// <summary>
    /// The lobby is null in tests that never call Open, such as those that run a whole game.
    /// </summary>
    public void Dispose() => lobby?.Dispose();

    Task<IReadOnlyList<Product>?> IPurchasingService.Initialize(IEnumerable<string> productIds)
    {
        attempts.Add(Math.Round(lobby.Loop.Clock.UnscaledNow - start));
        // Null stands for a platform that cannot be reached, an answer other than an empty list of
        // products.
        return Task.FromResult<IReadOnlyList<Product>?>(isReachable ? [new Product("gems_pack_0.99", 0.99m, "0,99 €", "EUR")] : null);
    }

    /// <summary>
    /// Only notes the request. The purchase stays open until the test raises one of the two events.
    /// </summary>
    void IPurchasingService.Buy(Product product) => told.Add("asked");

    void IPurchasingService.Confirm(PlatformPurchase purchase) => confirmed.Add(purchase.TransactionId);

    IEnumerable<StoreItem> IStoreItemsProvider.PrepareStoreItems() => [offer];

    [Theory]
    [InlineData("cancels", "asked, PlatformPurchasingError:UserCancelled")]
    [InlineData("can't pay", "asked, PlatformPurchasingError:PaymentDeclined")]
    [InlineData("has no network", "NoInternetConnection")]
    [InlineData("finds the till shut", "StoreNotInitialized")]
    [InlineData("wants what isn't sold", "ProductNotAvailable")]
    public async Task Who_does_not_pay_gets_nothing_and_can_try_again(string player, string expected)
    {
        isReachable = player != "finds the till shut";
        hasNetwork = player != "has no network";
        Open();

        Task<bool> buying = store.Buy(player == "wants what isn't sold" ? new Offer("moon_1.00") : offer);
        // Without a network, products or a known id the store gives up before it asks the
        // platform, and the task is already completed. Only the other two players need an answer
        // from the platform.
        if (!buying.IsCompleted)
        {
            PurchaseFailed!("gems_pack_0.99", player == "cancels" ? PlatformFailure.UserCancelled : PlatformFailure.PaymentDeclined);
        }

        Assert.True(buying.IsCompleted);
        Assert.False(await buying);
        Assert.Equal(expected, string.Join(", ", told));
        Assert.False(lobby.Resolve<ICurrentWindowsChecker>().IsOpened<Brightloom.Vantra.Style.Dialogs.SpinnerWindow>());
        Assert.Equal((0, false), Owned);
        // A failed purchase must not block the next one: the last entry is "asked" only if the new
        // request reached the platform.
        if (hasNetwork && isReachable)
        {
            _ = store.Buy(offer);
            Assert.Equal("asked", told[^1]);
        }
    }

    [Fact]
    public async Task A_purchase_that_is_reported_again_and_again_gives_once_and_is_confirmed_when_it_is_saved()
    {
        Open();
        Task<bool> buying = store.Buy(offer);
        // Raises the same transaction twice in a row, and once more after the purchase is over.
        // The gems may be given only for the first.
        Report("a", "a");
        Assert.True(await buying);
        Report("a");
        lobby.Play(0.5);
        // Saving is still blocked, so nothing is confirmed: the platform may forget a purchase
        // only when the gems are on the disk.
        Assert.Empty(confirmed);

        lobby.Resolve<ISaveContext>().Unblock(SaveBlockingContext.Initial);

        // The disk takes its time, however fast the steps are.
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                lobby.Loop.Step();
                // Three reports came before the save, and each has to be confirmed, even though
                // only one gave gems.
                return confirmed.Count == 3;
            },
            TimeSpan.FromSeconds(30)));
        // A report after the confirmation must not give anything either: the balance stays at 80
        // and the money spent at 0.99.
        Report("a");
        lobby.SeeAll();

        Assert.Equal((80, false), Owned);
        Assert.Equal(0.99m, lobby.Resolve<IStoreStatistics>().TotalSpentUsd);
    }

    [Fact]
    public void What_was_promised_counts_however_late_it_is_reported()
    {
        Open();
        _ = store.Buy(offer);
        PurchaseFailed!("gems_pack_0.99", PlatformFailure.ExistingPurchasePending);
        // The offer is emptied between the purchase and its report, so the gems can come only from
        // what was noted when the player bought.
        offer.Now = [];
        Report("late");

        Assert.True(lobby.Resolve<IPendingRewardsKeeper>().HasReward(Gems));
    }

    [Fact]
    public async Task Who_asks_twice_has_the_content_later()
    {
        Open();
        Task<bool> first = store.Buy(offer);
        // The second request is refused and also ends the wait of the first, which gives false as
        // well. The platform is still asked once.
        Assert.False(await store.Buy(offer));
        Assert.False(await first);
        Assert.False(await store.Buy(offer));
        Report("a");

        Assert.Single(told, "asked");
        // Nobody waits for the purchase any more when it is reported, so the gems are owed as a
        // pending reward and not yet in the wallet.
        Assert.Equal((0, true), Owned);
    }

    [Fact]
    public void What_nobody_knows_stays_unconfirmed()
    {
        Open();
        // With saving allowed, a missing confirmation can only be due to the unknown product.
        lobby.Resolve<ISaveContext>().Unblock(SaveBlockingContext.Initial);
        Purchased!(new PlatformPurchase("moon_1.00", "a"));
        lobby.Play(1);
        Assert.Empty(confirmed);
    }

    [Fact]
    public void A_platform_that_cannot_be_reached_is_asked_again_and_when_the_network_comes_back()
    {
        isReachable = false;
        Open();
        Assert.Empty(store.All<StoreItem>());
        lobby.Play(500);
        // The waits between attempts grow: 1, 10, 60, 120 and 180 seconds. The one that starts at
        // 371 lasts beyond the 500 seconds played.
        Assert.Equal([0, 1, 11, 71, 191, 371], attempts);

        hasNetwork = false;
        // The loss of the network has to be noticed before it comes back, so the loop plays in
        // between. The return then brings one attempt, the seventh, and with it the product.
        lobby.Play(2);
        (hasNetwork, isReachable) = (true, true);
        lobby.Play(2);
        Assert.Equal(7, attempts.Count);
        Assert.Single(store.All<StoreItem>());
    }

    /// <summary>
    /// A scaled price keeps the cents of the platform's price: 4.99 times 2 is 9.98 and becomes
    /// $9.99, and 5,00 times 2.5 is 12.5 and becomes 12,00 €. The sign, its place and the comma
    /// stay as they were, but "zł" gives way to the currency code, even at proportion 1.
    /// </summary>
    [Theory]
    [InlineData("0,99 €", 0.99, 1, "0,99 €")]
    [InlineData("$4.99", 4.99, 2, "$9.99")]
    [InlineData("5,00 €", 5, 2.5, "12,00 €")]
    [InlineData("4.99 zł", 4.99, 1, "4.99 PLN")]
    [InlineData("4.99 zł", 4.99, 2, "9.99 PLN")]
    public void A_price_is_written_as_the_platform_writes_it(string text, decimal price, float proportion, string expected) =>
        Assert.Equal(expected, new Product("", price, text, "PLN").GetPrice(proportion));

    [Fact]
    public void Purchases_are_reported()
    {
        UserFolder folder = UserFolder.Temporary();
        // The block ends before the log is read, so the game is closed and disposed by then.
        using (var game = new TestGame(Platform.Headless() with { Folder = folder }, withPlayMoney: true))
        {
            game.WaitForLobby();
            game.UnlockShop();
            game.Resolve<IShopOpener>().OpenGemsShop();
            game.Resolve<IShopOpener>().OpenGoldShop();
            game.Resolve<IShopOpener>().OpenGemsShop();
            // The same pack is refused first and paid for second, which makes two taps, one
            // failure and one success.
            foreach (string answer in new[] { "Have no money", "Pay" })
            {
                game.Play(1);
                game.Tap("$2.99");
                game.Tap(answer);
            }

            game.SeeAll();
            game.Loop.App.Close();
        }

        string log = File.ReadAllText(folder.PathOf("events.log"));
        // Split gives one piece more than there are matches, hence the minus one. The gems shop
        // was opened twice, yet its view is logged once.
        Assert.Equal(1, log.Split("sale_view").Length - 1);
        Assert.Equal(2, log.Split("sale_tap").Length - 1);
        Assert.Contains("PlatformPurchasingError:PaymentDeclined", log);
        Assert.Contains("sale_success", log);
        Assert.Contains("category: gems_pack", log);
    }

    [Theory]
    [InlineData("[{ \"Prod")]
    [InlineData("{}")]
    [InlineData("[{}]")]
    [InlineData("")]
    public void A_damaged_till_is_kept_aside_and_play_money_buys_as_before(string till)
    {
        UserFolder folder = UserFolder.Temporary();
        // The file is written before the game starts, so the game finds it damaged on its first
        // read.
        File.WriteAllText(folder.PathOf("till.json"), till);
        using var game = new TestGame(Platform.Headless() with { Folder = folder }, withPlayMoney: true);

        game.WaitForLobby();
        game.UnlockShop();
        game.Resolve<IShopOpener>().OpenGemsShop();
        game.Play(1);
        game.Tap("$0.99");
        game.Tap("Pay");
        game.SeeAll();

        Assert.Equal(80, game.Resolve<IWallet>().GetAmountOf<HardCurrency>());
        // The damaged text has to survive unchanged under the new name.
        Assert.Equal(till, File.ReadAllText(folder.PathOf("till.json.damaged1")));
    }

    /// <summary>
    /// Gems in the wallet and gems still owed are read together, so a test sees at once whether
    /// they were given, promised or neither.
    /// </summary>
    private (int Gems, bool AreOwed) Owned => ((int)lobby.Resolve<IWallet>().GetAmountOf<HardCurrency>(), lobby.Resolve<IPendingRewardsKeeper>().HasReward(Gems));

    /// <summary>
    /// Builds the store by hand, with this class as platform and provider and the lobby's own
    /// services for the rest. The pending purchases must be loaded before the store gets them, and
    /// the listener for failures is there before Initialize.
    /// </summary>
    private void Open()
    {
        // The lambda reads the field at each call, so a test can cut the network after Open.
        lobby = new TestLobby(Platform.Headless() with { HasNetwork = () => hasNetwork });
        lobby.Resolve<IExecutor>().LoadPlayer();
        var purchases = lobby.Resolve<PendingPurchasesKeeper>();
        lobby.PlayUntil(() => purchases.WhenLoaded.IsCompleted);
        store = new InAppStore(
            [this],
            this,
            purchases,
            lobby.Resolve<StoreStatistics>(),
            lobby.Resolve<IRewarder>(),
            lobby.Resolve<IInternetChecker>(),
            lobby.Resolve<ISpinner>(),
            lobby.Loop.Waits);
        store.PurchaseFailed += (_, failure) => told.Add($"{failure}");
        // Taken right before Initialize, so the first attempt counts as second 0.
        start = lobby.Loop.Clock.UnscaledNow;
        store.Initialize();
    }

    /// <summary>
    /// Raises Purchased once for each id, in order. It needs a store that listens, since raising an
    /// event without listeners this way throws.
    /// </summary>
    private void Report(params string[] transactions) => Array.ForEach(transactions, id => Purchased!(new PlatformPurchase("gems_pack_0.99", id)));

    private sealed class Offer(string inAppId = "gems_pack_0.99") : StoreItem("gems", inAppId)
    {
        /// <summary>
        /// Reads Now at each call, so a test can change what the offer holds after it was bought.
        /// </summary>
        public override IReadOnlyList<Reward> Content => Now;

        public IReadOnlyList<Reward> Now { get; set; } = [Gems];
    }
}
