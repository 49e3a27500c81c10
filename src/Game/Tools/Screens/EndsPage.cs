/*
 * Opens the windows at the end of a run with made-up results. The creator passes in an action that
 * picks one of the public methods; it runs only after the player is loaded, because the windows
 * and the progress work on that player's data. Some methods first change the progress or the
 * purse, so that the window has something to show.
 */
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Equipment.Rewards;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Model;
using Brightloom.Vantra.Stage;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>The windows in which a run ends, and those of the way through the nights.</summary>
internal sealed class EndsPage(Action<EndsPage> show) : Component
{
    private static readonly Reward[] Earned =
    [
        new CurrencyPackReward(new(CurrencyExt.Of<SoftCurrency>(583))),
        new ExperienceReward(225),
        new CurrencyPackReward(new(CurrencyExt.Of<RevivalCoin>(1))),
        new RandomDraftsReward(8),
        new RandomEquipmentsReward(2),
    ];

    [Inject]
    private IExecutor Executor { get; set; } = null!;

    [Inject]
    private IStagesProgressionTracker Progress { get; set; } = null!;

    [Inject]
    private IRewarder Rewarder { get; set; } = null!;

    [Inject]
    private IWindowBuilder Windows { get; set; } = null!;

    public void Win() => Windows.Open(new VictoryWindow.Options(Earned, 1634));

    public void Lose(int seconds)
    {
        Windows.Open<DefeatPopUp>();
        // Shows only the first two rewards, 583 soft currency and 225 experience. Against the
        // record of 330 seconds, 252 falls short and 371 beats it.
        Windows.Open(new DefeatWindow.Options(Earned[..2], seconds, Record: 330, 987));
    }

    /// <summary>The player has come as far as the third night.</summary>
    public void Open<TWindow>()
        where TWindow : Window
    {
        // Two victories are tracked before the window opens, so that it reads the advanced
        // progress.
        Progress.Track(BattleResult.Victory(0, 0, []));
        Progress.Track(BattleResult.Victory(0, 0, []));
        Windows.Open<TWindow>();
    }

    public void Offer()
    {
        Windows.Open<DefeatPopUp>();
        // The three coins are given silently and before the window opens, so no reward display
        // gets in the way.
        Rewarder.GiveReward(new CurrencyPackReward(new(CurrencyExt.Of<RevivalCoin>(3))), RewardGivingOptions.Silent, new RewardsMetadata());
        Windows.Open(new RevivalWindow.Options(ReviveNumber: 1, EpisodeTry: 1));
    }

    protected override void OnCreated() => Executor.LoadPlayer().AndThen(() => show(this));
}
