/*
 * Checks odds, the guaranteed prize, payment, adverts and recovery against the game's own chest
 * configuration. Where payment is not the subject, Open builds a ChestsShop that uses this class
 * as its shop: TryBuy notes the items in a list and canPay decides the answer. The other tests
 * take the shop from the running game and so spend real keys. A manual clock stands in for the
 * device's where a waiting time has to pass.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Framework.Tests.Time;
using Brightloom.Framework.Time;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Economy.Purchases;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Rewards;
using Brightloom.Vantra.Meta.Storefront.Chests;
using Keystave.Injection;

namespace Brightloom.Vantra.Tests.Meta.Storefront;

/// <summary>Opens the chests that are shipped.</summary>
public sealed class ChestsTests : IShop
{
    private readonly ManualTime device = new("2026-05-10 12:00");
    private readonly List<string> items = [];
    private bool canPay = true;

    /// <summary>Of the golden one every tenth is excellent for sure, so it is one in eight, not one in twenty.</summary>
    [Theory]
    [InlineData("chest_silver", 0.7, 0.25, 0.05, 0, 0)]
    [InlineData("chest_gold", 0, 0.561, 0.299, 0.127, 0.013)]
    public async Task Of_100000_chests_each_grade_comes_as_often_as_it_should(string id, double normal, double good, double better, double excellent, double epic)
    {
        using TestGame game = Start(Platform.Headless());
        ChestsShop chests = Open(game);
        ShopChest chest = chests.Get(id)!;

        // Counts the chests opened since the last prize, as a second reckoning to compare with the
        // shop's own.
        int sinceLast = 0;
        for (int i = 0; i < 100_000; i++)
        {
            // Must be read before buying, because the purchase changes it. It counts the next
            // chest too, so 1 means that the very next one holds the prize. A chest without a
            // guarantee gets a number that never comes due.
            int promised = chest.Config.Guaranteed is null ? int.MaxValue : chests.NextGuaranteedRewardPeriod(chest);
            await chests.TryBuySingle(chest);
            // Only items that start with exc0 count as the prize. An epic one does not, and the
            // check on the promised number confirms that it does not restart the count either.
            bool isPrize = items[^1].StartsWith("exc0", StringComparison.Ordinal);
            Assert.True(isPrize || promised > 1);
            // Right after a prize the promise is 10; after nine chests without one it is 10 - 9 =
            // 1, and the check above then demands a prize.
            Assert.True(chest.Config.Guaranteed is null || promised == 10 - sinceLast);
            sinceLast = isPrize ? 0 : sinceLast + 1;
        }

        HashSet<string> known = [.. game.Resolve<IEquipmentRegistry>().GetEquipmentIdsByPattern("*.*.*"), "exc0.wp.101"];
        Assert.All(items.Distinct(), item => Assert.Contains(item, known));
        double[] shares = [.. new[] { "norm", "good", "bttr", "exc0", "epc0" }.Select(grade => items.Count(item => item.StartsWith(grade, StringComparison.Ordinal)) / 100_000.0)];
        // The tolerance is an absolute 0.01. For the epic share of 0.013 that allows anything from
        // 0.003 to 0.023, so it is a coarse check for rare grades.
        Assert.All(shares.Zip([normal, good, better, excellent, epic]), pair => Assert.Equal(pair.Second, pair.First, 0.01));
    }

    [Fact]
    public async Task Ten_at_once_hold_the_prize_and_who_cannot_pay_comes_no_nearer_to_it()
    {
        using TestGame game = Start(Platform.Headless());
        ChestsShop chests = Open(game);
        ShopChest gold = chests.Get("chest_gold")!;
        var opened = new List<int>();
        chests.ChestOpened += (_, count) => opened.Add(count);

        canPay = false;
        Assert.False(await chests.TryBuySingle(gold));
        // The refused purchase has not moved the count, which still stands at its full 10.
        Assert.Equal(10, chests.NextGuaranteedRewardPeriod(gold));
        canPay = true;
        Assert.True(await chests.TryBuyMultiple(gold));
        Assert.True(await chests.TryBuyPreset(gold, "good.wp.001"));
        // The silver chest cannot be bought in tens, even by someone who can pay.
        Assert.False(await chests.TryBuyMultiple(chests.Get("chest_silver")!));

        // The event comes once for each purchase with the number of chests, not once for each
        // chest, and refused purchases raise none.
        Assert.Equal([10, 1], opened);
        Assert.Contains(items[..10], item => item.StartsWith("exc0", StringComparison.Ordinal));
        Assert.Equal("good.wp.001", items[^1]);
    }

    [Fact]
    public void Who_has_no_key_learns_where_there_are_more()
    {
        using TestGame game = Start(Platform.Headless());
        IChestsShop chests = game.Resolve<IChestsShop>();
        // Uses the game's own shop, where a new player has no silver key. The result is not
        // awaited; the game has to run on for the message to appear.
        _ = chests.TryBuySingle(chests.Get("chest_silver")!);
        game.Play(0.5);
        Assert.True(game.Shows("Out of silver keys. Nights and the notice board bring more."));
    }

    [Fact]
    public async Task An_advert_opens_a_silver_chest_once_a_day()
    {
        using TestGame game = Start(Platform.Headless() with { Time = device });
        ChestsShop chests = Open(game);
        ShopChest silver = chests.Get("chest_silver")!;
        int changes = 0;
        chests.ChestAvailabilityChanged += () => changes++;

        Assert.True(await chests.TryBuySingleForAd(silver));
        Assert.False(await chests.TryBuySingleForAd(silver));
        Assert.False(chests.IsAvailableAny());
        // Moves the clock by exactly the configured wait. The short play afterwards lets the game
        // notice.
        device.Pass(silver.Config.AdsTimer);
        game.Play(0.1);

        // One change for the advert being used up and one for it being available again.
        Assert.Equal(2, changes);
        Assert.True(chests.IsAvailableAny());
        Assert.False(chests.CanOpenForAd(chests.Get("chest_gold")!));
    }

    /// <summary>The game ends at some step after the purchase, without a farewell, and again after the next.</summary>
    [Fact]
    public void Whenever_the_game_is_cut_off_every_key_has_opened_one_chest()
    {
        const int Keys = 12;
        UserFolder folder = UserFolder.Temporary();
        // There is one run more than there are keys, because each run checks what the earlier ones
        // left behind before it buys.
        for (int run = 0; run <= Keys; run++)
        {
            using TestGame game = Start(Platform.Headless() with { Folder = folder });
            IWallet wallet = game.Resolve<IWallet>();
            if (run == 0)
            {
                // Only the first run hands out keys. Later runs find the remaining ones in the
                // shared folder.
                wallet.Add(CurrencyExt.Of<SilverKey>(Keys), ResourceOrigin.Free);
            }

            // Has to come before the count, so that items still owed from the previous run can
            // reach the inventory.
            game.SeeAll();
            // Keys spent must equal items owned. A purchase that was lost entirely would also
            // satisfy this; a key without an item, or an item without a key, would not.
            Assert.Equal(Keys - (int)wallet.GetAmountOf<SilverKey>(), game.Resolve<IInventory>().Items.Count);
            IChestsShop chests = game.Resolve<IChestsShop>();
            _ = chests.TryBuySingle(chests.Get("chest_silver")!);
            // The cut moves later with each run: 0, 1/60, 4/60 and so on up to 144/60 = 2.4, with
            // small steps where the purchase is just under way.
            game.Play(run * run / 60.0);
        }
    }

    /// <summary>
    /// Notes the items only when payment succeeds, so a refused purchase leaves the list unchanged.
    /// The task is already complete, so the items are in the list before the shop goes on. The cast
    /// requires chests to contain nothing but equipment.
    /// </summary>
    Task<bool> IShop.TryBuy(ShopTransactionArgs args)
    {
        if (canPay)
        {
            items.AddRange(args.GetContainedRewards().Cast<EquipmentReward>().Select(reward => reward.EquipId));
        }

        return Task.FromResult(canPay);
    }

    private static TestGame Start(Platform platform)
    {
        var game = new TestGame(platform);
        game.WaitForLobby();
        return game;
    }

    /// <summary>A shop at which everybody can pay.</summary>
    private ChestsShop Open(TestGame game)
    {
        // Everything but the shop comes from the running game, so odds and items are the real ones
        // while payment is decided here.
        var chests = new ChestsShop(
            game.Resolve<IShopChestsConfig>(), game.Resolve<IChestEquipGenerator>(), this, game.Resolve<ITimeProvider>(), game.Resolve<IScheduler>());
        game.Resolve<IInjector>().InjectTo(chests);
        return chests;
    }
}
