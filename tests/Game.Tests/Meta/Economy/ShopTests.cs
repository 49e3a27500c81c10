/*
 * Checks that the shop never parts a price from its content. The test class is the price factory,
 * so the shop asks whatever the price field holds. Enter gives the player 60 gold and 5 gems and
 * builds a shop on the services of a lobby or a whole game, and Buy then sends one purchase
 * through it. The price has to be set before Buy, and Enter has to come first, since it fills the
 * fields the checks read.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Economy.Prices;
using Brightloom.Vantra.Meta.Economy.Purchases;
using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Model;
using Brightloom.Vantra.Meta.Rewards.Pending;
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Vantra.Tests.Meta.Economy;

/// <summary>A player with 60 gold and 5 gems buys one more gem.</summary>
public sealed class ShopTests : IPriceFactory
{
    private static readonly CurrencyPackReward Gem = new(new CurrencyPackSummary(CurrencyExt.Of<HardCurrency>(1)));

    private readonly Offer offer = new();
    private readonly List<IResolvedPrice> paid = [];
    private IPrice price = new FreePrice();
    private IWallet wallet = null!;
    private IPurchaseHistory history = null!;
    private Shop shop = null!;

    /// <summary>
    /// Each row holds the price, whether it can be paid, and the gold and gems left. Six gems are
    /// one too many for this player, so the sixth row falls back to 50 gold and leaves 10 gold and,
    /// with the gem bought, 6 gems.
    /// </summary>
    public static TheoryData<IPrice, bool, double, double> Prices => new()
    {
        { new FreePrice(), true, 60, 6 },
        { new NullPrice(), false, 60, 5 },
        { new AdPrice(), false, 60, 5 },
        { Of(CurrencyExt.Of<SoftCurrency>(60)), true, 0, 6 },
        { Of(CurrencyExt.Of<SoftCurrency>(61)), false, 60, 5 },
        { Of(CurrencyExt.Of<HardCurrency>(6), CurrencyExt.Of<SoftCurrency>(50)), true, 10, 6 },
        { Of(CurrencyExt.Of<HardCurrency>(6), CurrencyExt.Of<SoftCurrency>(70)), false, 60, 5 },
    };

    IPrice IPriceFactory.PreparePriceFor(IHasPrice hasPrice) => price;

    [Theory]
    [MemberData(nameof(Prices), DisableDiscoveryEnumeration = true)]
    public async Task Who_pays_gets_the_content_and_who_cannot_keeps_everything(IPrice asked, bool isBought, double gold, double gems)
    {
        price = asked;
        // There is no network, so the advert cannot be paid with.
        Enter(new TestLobby(Platform.Headless() with { HasNetwork = () => false }).Resolve<IResolver>());

        Assert.Equal(isBought, await Buy(() => Gem));

        Assert.Equal((gold, gems), Balance);
        // The history and the shop's event must agree with the outcome: one entry each for a
        // purchase, none for a refusal.
        Assert.Equal(isBought ? 1 : 0, history.GetAmountOfLogged(offer, default));
        Assert.Equal(isBought ? 1 : 0, paid.Count);
    }

    [Theory]
    [InlineData(60, 0)]
    [InlineData(0, 5)]
    public async Task Who_paid_for_what_cannot_be_made_has_everything_back(int gold, int energy)
    {
        // Each row uses one kind of price: 60 gold is all the player has, and 5 energy is half of
        // what is added below.
        price = energy > 0 ? new EnergyPrice(energy) : Of(CurrencyExt.Of<SoftCurrency>(gold));
        IResolver services = new TestLobby().Resolve<IResolver>();
        Enter(services);
        IEnergy tank = services.Resolve<IEnergy>();
        services.Resolve<IEnergyAdder>().AddEnergy(10, allowOverflow: true);

        // The currency is unknown, so making the reward throws after the price was taken. The
        // exception still reaches the caller, but only once the price is back.
        await Assert.ThrowsAsync<KeyNotFoundException>(() => Buy(() => new CurrencyPackRewardConfig("moonstones", 1).CreateReward()));

        Assert.Equal((60, 5), Balance);
        Assert.Equal(10, tank.CurrentValue);
        Assert.Equal(0, history.GetAmountOfLogged(offer, default));
    }

    [Fact]
    public async Task A_button_pressed_twice_buys_once()
    {
        // Holds the payment open, so the second press arrives while the first purchase is under
        // way.
        var spender = new SlowSpender();
        Enter(new TestLobby().Resolve<IResolver>(), new Installed<IPriceSpender>(spender));

        Task<bool> first = Buy(() => Gem);
        Assert.False(await Buy(() => Gem));
        spender.Payment.SetResult(PriceSpendingResult.Success(new FreePrice()));

        Assert.True(await first);
        Assert.Equal((60, 6), Balance);
        // The shop must be free again after the first purchase. The payment is already completed,
        // so this one does not wait.
        Assert.True(await Buy(() => Gem));
    }

    /// <summary>The game ends at some step after the purchase, without a farewell.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_crash_never_parts_the_price_from_the_content(int steps)
    {
        price = Of(CurrencyExt.Of<SoftCurrency>(60));
        UserFolder folder = UserFolder.Temporary();
        using (TestGame game = Start(folder))
        {
            Enter(game.Resolve<IResolver>());
            // Gives the game time to save the 60 gold and 5 gems, which the case without a step
            // relies on.
            game.Play(1);
            // Not awaited, because the game is to end while the purchase may still be going on.
            _ = Buy(() => Gem, isShown: true);
            // One step is a sixtieth of a second. With 0 the game ends right after the call.
            game.Play(steps / 60.0);
        }

        using TestGame next = Start(folder);
        // Reads the wallet of the second game. Enter must not run again, or it would add another
        // 60 gold and 5 gems.
        wallet = next.Resolve<IWallet>();
        // The gem counts as kept if it is in the wallet or still owed as a pending reward.
        bool hasGem = wallet.GetAmountOf<HardCurrency>() == 6 || next.Resolve<IPendingRewardsKeeper>().HasReward(Gem);
        // Without a step neither side of the purchase was saved: 60 gold and no gem. After one
        // step both were: no gold, and the gem.
        Assert.Equal((steps == 0 ? 60 : 0, steps != 0), (wallet.GetAmountOf<SoftCurrency>().Value, hasGem));
    }

    private static SingleCurrencyPrice Of(Currency currency) => new(currency);

    private static AlternateCurrencyPrice Of(Currency main, Currency alternate) =>
        new(new CurrencyPackSummary(main), new CurrencyPackSummary(alternate));

    private static TestGame Start(UserFolder folder)
    {
        var game = new TestGame(Platform.Headless() with { Folder = folder });
        game.WaitForLobby();
        return game;
    }

    private (double Gold, double Gems) Balance => (wallet.GetAmountOf<SoftCurrency>(), wallet.GetAmountOf<HardCurrency>());

    /// <summary>
    /// Adds to whatever the wallet holds, so the balances in the tests need one that starts empty.
    /// Without spenders of its own a test gets those installed in the services.
    /// </summary>
    private void Enter(IResolver services, Installed<IPriceSpender>? spenders = null)
    {
        wallet = services.Resolve<IWallet>();
        wallet.Add(CurrencyExt.Of<SoftCurrency>(60), ResourceOrigin.Unknown);
        wallet.Add(CurrencyExt.Of<HardCurrency>(5), ResourceOrigin.Unknown);
        history = services.Resolve<IPurchaseHistory>();
        spenders ??= services.Resolve<Installed<IPriceSpender>>();
        shop = new Shop(this, history, services.Resolve<IRewarder>(), spenders);
        shop.ShopTransactionOccured += transaction => paid.Add(transaction.ResolvedPrice);
    }

    /// <summary>
    /// Shown content goes through the full-screen giving of rewards, and otherwise it is given
    /// silently, so that a test can check the wallet right after the purchase.
    /// </summary>
    private Task<bool> Buy(Func<Reward> content, bool isShown = false) => shop.TryBuy(new ShopTransactionArgs(offer, () => new RewardsMetadata())
    {
        SingleContentGetter = content,
        RewardGivingOptions = isShown ? RewardGivingOptions.FullScreen : RewardGivingOptions.Silent,
    });

    private sealed record Offer : ILoggablePurchasable
    {
        public string PurchasableId => "a gem";
    }

    /// <summary>Takes its time, as an advert does.</summary>
    private sealed class SlowSpender : TypedPriceSpender<FreePrice>, IAttributedInstancesFactory<InstallAttribute, IPriceSpender>
    {
        /// <summary>
        /// All payments share this one source, so once a result is set, later payments are
        /// completed at once.
        /// </summary>
        public TaskCompletionSource<PriceSpendingResult> Payment { get; } = new();

        /// <summary>
        /// The spender is its own factory, which lets a test install this very instance and keep
        /// hold of its payment.
        /// </summary>
        public IEnumerable<IPriceSpender> GetInstances() => [this];

        protected override Task<PriceSpendingResult> TrySpendInternal(FreePrice price) => Payment.Task;
    }
}
