using Brightloom.Engine.Tasks;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Framework.Tutorial;
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Lobby;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Model;

namespace Brightloom.Vantra.Tutorial.Lobby;

/// <summary>The place of a feature is there, and the player sees it: from the gate all places are in reach.</summary>
internal sealed class EnableFeatureAnchorAction(string feature) : ScriptableTutorialAction
{
    [Inject]
    private SceneHost Scenes { get; set; } = null!;

    [Inject]
    private ILobbyTabsSwitcher Tabs { get; set; } = null!;

    protected override Task ExecuteInternal()
    {
        Tabs.SwitchTo(LobbyTabType.Battle);
        Scenes.ShowFeature(feature);
        return Task.CompletedTask;
    }
}

/// <summary>Waits until the player can see a control. Gives up on one that doesn't come: it holds the player meanwhile.</summary>
internal sealed class WaitForTutorialAnchor(string anchorId) : ScriptableTutorialAction
{
    private const double Patience = 3;

    [Inject]
    private SceneHost Scenes { get; set; } = null!;

    [Inject]
    private FrameClock Clock { get; set; } = null!;

    [Inject]
    private Waits Waits { get; set; } = null!;

    protected override async Task ExecuteInternal()
    {
        double end = Clock.UnscaledNow + Patience;
        await Waits.Until(() => Clock.UnscaledNow > end || Scenes.All<TutorialAnchor>().Exists(anchor => anchor.Id == anchorId));
    }
}

/// <summary>Nothing lies over the lobby any more.</summary>
[AssetTutorialAction("close_windows")]
internal sealed class EnsureAllWindowsClosed : ScriptableTutorialAction
{
    /// <summary>What is about to open has come by then.</summary>
    private const double Pause = 0.5;

    [Inject]
    private IWindowCloser Windows { get; set; } = null!;

    [Inject]
    private Waits Waits { get; set; } = null!;

    protected override async Task ExecuteInternal()
    {
        await Waits.Seconds(Pause);
        Windows.CloseAllWindows();
    }
}

/// <summary>Tells tutorials when the player comes into the lobby.</summary>
internal interface ITutorialBackToLobbyListener
{
    event Action? BackToLobby;
}

/// <inheritdoc cref="ITutorialBackToLobbyListener"/>
internal sealed class TutorialBackToLobbyListener : ITutorialBackToLobbyListener, IBackToLobbyListener
{
    public event Action? BackToLobby;

    public void OnBackToLobby() => BackToLobby.Raise();
}

/// <summary>Waits until the player comes back from a fight.</summary>
[AssetTutorialAction("back_to_lobby")]
internal sealed class WaitForBackToLobbyAction : ScriptableTutorialAction
{
    [Inject]
    private ITutorialBackToLobbyListener Lobby { get; set; } = null!;

    protected override void OnStepStart() => Lobby.BackToLobby += Release;

    protected override Task ExecuteInternal() => Released;

    protected override void OnStepEnd() => Lobby.BackToLobby -= Release;
}

/// <summary>Waits until the player goes to a place of the lobby.</summary>
[AssetTutorialAction("lobby_tab")]
internal sealed class WaitForLobbyTabSwitchedAction : ScriptableTutorialAction
{
    [Inject]
    private ILobbyTabsSwitcherEventEmitter Tabs { get; set; } = null!;

    protected override void OnStepStart() => Tabs.TabSwitched += Go;

    protected override Task ExecuteInternal() => Released;

    protected override void OnStepEnd() => Tabs.TabSwitched -= Go;

    private void Go(LobbyTabType tab) => Release();
}

/// <summary>Waits until what the player owns has changed.</summary>
[AssetTutorialAction("wallet")]
internal sealed class WaitForWalletIncome : ScriptableTutorialAction
{
    [Inject]
    private IWalletEventsEmitter Wallet { get; set; } = null!;

    protected override void OnStepStart() => Wallet.AccountValueChanged += Go;

    protected override Task ExecuteInternal() => Released;

    protected override void OnStepEnd() => Wallet.AccountValueChanged -= Go;

    private void Go(AccountChangedArgs account) => Release();
}

/// <summary>What the finger points at doesn't slip away from below it.</summary>
internal sealed class LockScrollAction(string anchorId) : ScriptableTutorialAction
{
    private ScrollView? around;

    [Inject]
    private SceneHost Scenes { get; set; } = null!;

    protected override void OnStepStart()
    {
        around = Scenes.GetAnchor(anchorId).Object.FindAbove<ScrollView>();
        around?.Locked = true;
    }

    protected override void OnStepEnd() => around?.Locked = false;
}

/// <summary>The player gets what they lack to try something: a tutorial doesn't lead anybody before a closed door.</summary>
internal sealed class EnsureCurrencyAmountAction<T>(int amount) : ScriptableTutorialAction
    where T : CurrencyType<T>, new()
{
    [Inject]
    private IWallet Wallet { get; set; } = null!;

    [Inject]
    private IRewarder Rewarder { get; set; } = null!;

    protected override Task ExecuteInternal()
    {
        int missing = amount - (int)Wallet.GetAmountOf<T>();
        if (missing > 0)
        {
            Rewarder.GiveReward(
                new CurrencyPackReward(new CurrencyPackSummary(CurrencyExt.Of<T>(missing))),
                RewardGivingOptions.Silent,
                new RewardsMetadata { Source = "episode", SubSource = "0" });
        }

        return Task.CompletedTask;
    }
}
