/*
 * Reads the sizes of two gem packs before, during and after an event that doubles their extra
 * gems. Visit starts a game on the shared folder at a given time, buys a pack if asked, and
 * returns both sizes as text. The visits of a test build on each other, because a later one finds
 * in the folder what an earlier one bought.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Framework.Tests.Time;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Economy.Store;
using Brightloom.Vantra.Meta.Events;
using Brightloom.Vantra.Meta.Storefront.Gems;

namespace Brightloom.Vantra.Tests.Meta.Storefront;

public sealed class ShopModificationTests
{
    private readonly UserFolder folder = UserFolder.Temporary();

    /// <summary>The event of the shipped plan, which is over for everybody with a right clock.</summary>
    [Fact]
    public void For_two_days_gem_packs_give_twice_as_much_on_top_each_until_it_is_bought()
    {
        Assert.Equal("460 gems, 950 gems", Visit("2026-01-02 12:00"));
        // The jar goes from 460 to 520, so 60 of its gems are extra and 400 are not; the lantern
        // goes from 950 to 1100, with 150 extra on 800.
        Assert.Equal("520 gems, 1100 gems", Visit("2026-01-03 12:00"));
        // The text is made after the purchase, so the jar is already back at 460 while the lantern
        // keeps its bonus.
        Assert.Equal("460 gems, 1100 gems", Visit("2026-01-04 12:00", buys: "gems_jar"));
        Assert.Equal("460 gems, 1100 gems", Visit("2026-01-04 20:00"));
        Assert.Equal("460 gems, 950 gems", Visit("2026-01-05 12:00"));
    }

    /// <summary>It is reported again while the game starts, and the event has to hear of it.</summary>
    [Fact]
    public void A_purchase_that_was_cut_off_counts_for_the_event_too()
    {
        // Has to be written before the game starts, which then finds the jar paid for and ends its
        // bonus.
        File.WriteAllText(folder.PathOf("till.json"), """[{ "ProductId": "gems_pack_4.99", "TransactionId": "a" }]""");
        Assert.Equal("460 gems, 1100 gems", Visit("2026-01-03 12:00"));
    }

    [Fact]
    public void With_the_end_of_the_event_all_packs_are_as_before()
    {
        using var game = new TestGame(withPlayMoney: true);
        game.WaitForLobby();
        // Switched by hand here, so the date plays no part; Single also fails if there is more
        // than one event.
        IEvent weekend = game.Resolve<IEventsProvider>().GetPossibleEvents().Single();
        weekend.Activate();
        Assert.Equal("520 gems, 1100 gems", Packs(game));
        weekend.Deactivate();
        Assert.Equal("460 gems, 950 gems", Packs(game));
    }

    private string Visit(string time, string? buys = null)
    {
        using var game = new TestGame(Platform.Headless() with { Folder = folder, Time = new ManualTime(time) }, withPlayMoney: true);
        game.WaitForLobby();
        if (buys is not null)
        {
            // Read before buying, since the pack shrinks once it is bought. The wallet has to hold
            // exactly this much, so it must have no gems before.
            int promised = Find(game, buys).Reward.PackSummary.BaseAmount;
            _ = game.Resolve<IInAppStore>().Buy(Find(game, buys));
            game.Play(1);
            game.Tap("Pay");
            game.Play(1);
            game.SeeAll();
            Assert.Equal(promised, (int)game.Resolve<IWallet>().GetAmountOf<HardCurrency>());
        }

        return Packs(game);
    }

    private static string Packs(TestGame game) =>
        $"{Find(game, "gems_jar").Reward.PackSummary.BaseAmount} gems, {Find(game, "gems_lantern").Reward.PackSummary.BaseAmount} gems";

    private static SingleCurrencyStoreItem Find(TestGame game, string id) =>
        game.Resolve<IInAppStore>().All<SingleCurrencyStoreItem>().Single(pack => pack.Id == id);
}
