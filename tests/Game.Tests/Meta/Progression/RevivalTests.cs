/*
 * Checks when a revival is offered and what it takes from the wallet. The constructor writes limit
 * and prices into the config before it resolves IRevival. xUnit creates the class anew for each
 * case, so wallets and additional attempts don't carry over. Own sets up the wallet, and the tests
 * then ask IsAvailable or pay with coins, gems or an advert.
 */
using Brightloom.Engine.Frame;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Economy.Purchases;
using Brightloom.Vantra.Meta.Progression;

namespace Brightloom.Vantra.Tests.Meta.Progression;

/// <summary>One revival costs a coin, each further one two more, or 30 gems; two are allowed in a run. There are no adverts.</summary>
public sealed class RevivalTests : IDisposable
{
    private readonly TestLobby lobby = new(Platform.Headless() with { HasNetwork = () => false });
    private readonly IRevival revival;

    public RevivalTests()
    {
        var config = (RevivalConfig)lobby.Resolve<IRevivalConfig>();
        (config.Enabled, config.EnableFromEpisode, config.RevivalMaxAmount) = (true, 1, 2);
        (config.RevivalStartCostInCoins, config.RevivalIncrementCostInCoins, config.RevivalCostInGems) = (1, 2, 30);
        revival = lobby.Resolve<IRevival>();
    }

    public void Dispose() => lobby.Dispose();

    /// <summary>
    /// The second try costs 1 + 2 = 3 coins, so 2 are refused and 3 accepted, while 30 gems do
    /// without coins. The third is beyond the limit of 2 however much is owned, until one
    /// additional attempt raises it; -1 lowers it to 1 and shuts out the second.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 0, 0, true)]
    [InlineData(2, 2, 0, 0, false)]
    [InlineData(2, 3, 0, 0, true)]
    [InlineData(2, 0, 30, 0, true)]
    [InlineData(3, 9, 99, 0, false)]
    [InlineData(3, 9, 99, 1, true)]
    [InlineData(2, 9, 99, -1, false)]
    public void It_is_offered_to_who_can_pay_and_only_so_often(int tryNumber, int coins, int gems, int additional, bool isOffered)
    {
        Own(coins, gems);
        revival.SetAdditionalAttempts(additional);
        Assert.Equal(isOffered, revival.IsAvailable(tryNumber));
    }

    [Fact]
    public async Task It_takes_what_it_costs_or_nothing()
    {
        Own(coins: 3, gems: 30);
        var told = new List<string>();
        lobby.Resolve<IShopEventsEmitter>().ShopTransactionOccured += paid => told.Add($"{paid.Metadata.Source} {paid.Metadata.SubSource}");

        // Refused for the limit of two. It must leave the wallet alone, or the two revivals after
        // it, which need all 3 coins and all 30 gems, would fail.
        Assert.False(await revival.TryRevive(tryNumber: 3, episodeTry: 7));
        Assert.True(await revival.TryRevive(tryNumber: 2, episodeTry: 7));
        Assert.True(await revival.TryReviveGems(episodeTry: 7));
        Assert.False(await revival.TryReviveGems(episodeTry: 7));
        Assert.False(await revival.TryReviveAd(episodeTry: 7));

        Assert.Equal((0, false), (revival.Coins, revival.HasEnoughGemsToRevive(1)));
        // Only the two paid revivals are reported, and they carry the 7 of episodeTry, not the
        // number of the try within the run.
        Assert.Equal(["revive 7", "revive 7"], told);
    }

    private void Own(int coins, int gems)
    {
        IWallet wallet = lobby.Resolve<IWallet>();
        // Spends whatever gems the player starts with, so that exactly the given number remains.
        // Coins are only added, which relies on a new player having none.
        wallet.Spend(CurrencyExt.Of<HardCurrency>((int)wallet.GetAmountOf<HardCurrency>()));
        wallet.Add(CurrencyExt.Of<HardCurrency>(gems), ResourceOrigin.Free);
        wallet.Add(CurrencyExt.Of<RevivalCoin>(coins), ResourceOrigin.Free);
    }
}
