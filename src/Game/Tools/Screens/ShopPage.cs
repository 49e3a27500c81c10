/*
 * Opens the lobby at its shop tab for a player with money, keys and two victories. The player is
 * loaded first and the store initialized next. Only then is the state changed and the lobby added,
 * so that the lobby starts with everything in place.
 */
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Flow.Lobby;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Economy.Store;
using Brightloom.Vantra.Meta.Lobby;
using Brightloom.Vantra.Meta.Progression;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>The lobby at the shop, of a player who has won two nights and can pay.</summary>
internal sealed class ShopPage(GameLoop loop) : Component
{
    [Inject]
    private IExecutor Executor { get; set; } = null!;

    [Inject]
    private IWallet Wallet { get; set; } = null!;

    [Inject]
    private IStagesProgressionTracker Progress { get; set; } = null!;

    [Inject]
    private ILobbyTabsSwitcher Tabs { get; set; } = null!;

    protected override void OnCreated() => Executor.LoadPlayer().AndThen<InitializeStoreCommand>().AndThen(Show);

    private void Show()
    {
        // These amounts come on top of what the loaded player already has.
        Wallet.Add(CurrencyExt.Of<SoftCurrency>(25000), ResourceOrigin.Free);
        Wallet.Add(CurrencyExt.Of<HardCurrency>(6000), ResourceOrigin.Free);
        Wallet.Add(CurrencyExt.Of<SilverKey>(3), ResourceOrigin.Free);
        Wallet.Add(CurrencyExt.Of<GoldKey>(2), ResourceOrigin.Free);
        // Two victories with no kills and no skills: only the number of wins matters here.
        Progress.Track(BattleResult.Victory(0, 0, []));
        Progress.Track(BattleResult.Victory(0, 0, []));
        // Must come before the lobby is added, so that the lobby finds the shop as the tab to
        // return to.
        Tabs.SetReturningTab(LobbyTabType.Shop);
        Object.Add(new LobbyPage(loop.Ui));
    }
}
