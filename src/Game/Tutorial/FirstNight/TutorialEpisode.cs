/*
 * Lines up the first night as steps that move on with what the player does, and hands out its
 * rewards. PrepareSteps only declares: each step queues windows, waits and actions, and a hint
 * opened with manualClose stays until a later CloseWindow or its own code closes it. Levels carry
 * the middle part: reaching level 2 ends the gathering hint and leads to the cards, reaching level
 * 3 ends the last hint.
 */
using Brightloom.Framework.Tutorial;
using Brightloom.Framework.Tutorial.Actions;
using Brightloom.Vantra.Battle.Show.Cards;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Model;
using Brightloom.Vantra.Stage;

namespace Brightloom.Vantra.Tutorial.FirstNight;

/// <summary>
/// A new player's first minutes: the story, then a short night in which they run, gather, choose and beat a small boss.
/// Nobody can fail it, and whoever leaves it is through as well.
/// </summary>
[Tutorial]
internal sealed class TutorialEpisode : ScriptableTutorial, IFirstSessionTutorial
{
    /// <summary>
    /// TutorialAdditionalEpisodeProvider asks by this name, too, whether the first night is
    /// running.
    /// </summary>
    public const string Name = "intro_tutorial";

    public override string Id => Name;

    public override string AnalyticsId => Name;

    public override bool ExecuteOnce => true;

    public override bool WithReward => true;

    protected override void PrepareSteps()
    {
        // Lets the end of the fight cut in at whatever step, so that nobody is left waiting for a
        // level that won't come.
        WithAbort(new WaitForEpisodeEndAction());
        AddStep("Load tutorial episode", "load", isTechnical: true)
            .InParallel()
            .WithAction(new LoadTutorialEpisodeAction())
            .WithAction(new IntroVideoTutorialEpisodeAction());
        AddStep("Movement", "move")
            .WithAction(new PauseGameAction())
            .WithDelay(0.5f)
            .WaitForOpenedWindowClose<PauseWindow>()
            .WithWindow<TutorialStep1Window>(manualClose: true)
            .WithAction(new WaitForPlayerMovementAction());
        // Either the run hint closes by itself or the first experience picked up overtakes it. In
        // the second case it is still open, hence the CloseWindow before the next hint.
        AddStep("Experience", "exp")
            .WhenAny(new WaitForWindowAction<TutorialStep1Window>(WindowMoment.Closing), new WaitForExperiencePickAction())
            .CloseWindow<TutorialStep1Window>()
            .WaitForOpenedWindowClose<PauseWindow>()
            .WithWindow<TutorialStep2Window>(manualClose: true)
            .WithAction(new WaitForLevelUpAction(2))
            .CloseWindow<TutorialStep2Window>();
        AddStep("Experience", "exp2")
            .WithAction(new PointAtCardsAction())
            .WaitForWindowClose<SkillSelectorWindow>()
            .WithDelay(0.5f)
            .WaitForOpenedWindowClose<PauseWindow>()
            .WithWindow<TutorialStep3Window>(manualClose: true)
            .WithAction(new WaitForLevelUpAction(3))
            .CloseWindow<TutorialStep3Window>();
        AddStep("Wait for episode end", "end", isTechnical: true)
            .WithAction(new WaitForEpisodeEndAction());
    }
}

[TutorialRewarder]
internal sealed class TutorialEpisodeRewarder(ITutorialEpisodeConfig config, IRewarder rewarder) : TypedTutorialRewarder<TutorialEpisode>
{
    /// <summary>
    /// Silent, while the victory window of TutorialBattleEndProcessor shows the same
    /// config.Rewards.
    /// </summary>
    protected override void GiveRewardInternal(TutorialEpisode tutorial) => rewarder.GiveRewards(
        config.Rewards.Select(reward => reward.CreateReward()),
        RewardGivingOptions.Silent,
        new RewardsMetadata { Source = "episode", SubSource = "0" });
}
