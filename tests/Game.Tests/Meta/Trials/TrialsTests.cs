/*
 * Takes a player through the trials of the bell tower: in from the lobby, through a battle and
 * back, with checks on states, rewards and the rules of the battle. GoInto and GoBack walk through
 * the screens, Window finds the cell to click, and Tower and Rules put the present state into one
 * line of text to compare. Most tests share the lazily opened Game, in which two nights are won.
 * What happens on screen needs game time, so the helpers play on until the expected screen is
 * there.
 */
using Brightloom.Engine.Entities;
using Brightloom.Engine.Ui;
using Brightloom.Vantra.Battle.Effects;
using Brightloom.Vantra.Battle.Rules.Deaths;
using Brightloom.Vantra.Battle.Rules.Drops;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Lobby;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Model;
using Brightloom.Vantra.Meta.Rewards.Pending;
using Brightloom.Vantra.Meta.Trials;
using Brightloom.Vantra.Stage;
using Brightloom.Vantra.Style.Look;

namespace Brightloom.Vantra.Tests.Meta.Trials;

/// <summary>The player has won two nights and goes into the bell tower.</summary>
public sealed class TrialsTests : IDisposable
{
    /// <summary>
    /// Opened at first use and kept for the rest of the test, so that all helpers work on the same
    /// game.
    /// </summary>
    private TestGame Game => field ??= Open(nightsWon: 2);

    /// <summary>
    /// One entry for each episode with the states of its difficulties in order, such as
    /// "episode.market: Opened Locked Locked".
    /// </summary>
    private string Tower => string.Join(" | ", Game.Resolve<ITrialsProgression>().AllTrials.Select(trial =>
        $"{trial.EpisodeId}: {string.Join(' ', trial.Difficulties.Select(difficulty => difficulty.State))}"));

    public void Dispose() => Game.Dispose();

    [Fact]
    public void A_passed_trial_opens_the_next_one_and_pays_once()
    {
        // Kept to show that going into a trial and winning it costs no energy.
        int energy = Game.Resolve<IEnergy>().CurrentValue;
        GoInto("episode.workshop", difficulty: 0);
        Game.Resolve<IStageFlow>().CompleteStage();
        GoBack();
        // Winning completes the first difficulty and opens the second, but pays nothing yet: the
        // reward waits for a click on the cell.
        Assert.Equal("episode.market: Opened Locked Locked | episode.workshop: Completed Opened Locked", Tower);
        Assert.Equal((0, energy), (Game.Resolve<IWallet>().GetAmountOf<HardCurrency>(), Game.Resolve<IEnergy>().CurrentValue));

        // However fast the player taps.
        Window("episode.workshop", 0).Click();
        Window("episode.workshop", 0).Click();
        Game.SeeAll();
        Assert.Equal("episode.market: Opened Locked Locked | episode.workshop: Claimed Opened Locked", Tower);
        // 20 gems and one Atom are the reward taken once; the second click has added nothing.
        Assert.Equal((20, 1), (Game.Resolve<IWallet>().GetAmountOf<HardCurrency>(), Game.Resolve<IWallet>().GetAmountOf<Atom>()));
        Assert.False(Game.Resolve<IPendingRewardsKeeper>().HasAnyRewards());

        // Listens only from here, so the complaints belong to the second run. Winning a claimed
        // trial again tries to complete it and to open the next one, and both are refused with a
        // line in the log.
        using var log = new LogLines();
        GoInto("episode.workshop", difficulty: 0);
        Game.Resolve<IStageFlow>().CompleteStage();
        GoBack();
        Assert.Equal("episode.market: Opened Locked Locked | episode.workshop: Claimed Opened Locked", Tower);
        Assert.Equal(["Trying to complete not opened stage", "Trying to open not closed stage"], log.Complaints);
        // Two nights won make night 3 the last one opened; the trials have not moved it.
        Assert.Equal(3, Game.Resolve<ICurrentEpisodeProvider>().LastOpenedEpisode.Number);
    }

    [Fact]
    public void A_trial_is_passed_with_the_last_of_a_pair_of_bosses_and_only_once()
    {
        // Opened directly, without passing the easier ones, which is why the middle difficulty is
        // still Locked at the end.
        Game.Resolve<ITrialsProgression>().Open("episode.workshop", 2);
        GoInto("episode.workshop", difficulty: 2);
        List<Entity> bosses = Game.MeetLastBosses();
        Assert.Equal(2, bosses.Count);

        using var log = new LogLines();
        // The tag takes effect only when the game runs, hence the short play after it. With one
        // boss of the pair left the stage must not be won.
        Game.Resolve<World>().Add(bosses[0], default(DestroyEntityTag));
        Game.Play(0.2);
        Assert.False(Game.Resolve<StageFlow>().IsWon);
        Game.Resolve<World>().Add(bosses[1], default(DestroyEntityTag));
        Game.Play(0.2);
        Assert.True(Game.Resolve<StageFlow>().IsWon);
        GoBack();
        Assert.Contains("episode.workshop: Opened Locked Completed", Tower);
        // Completing a stage that is no longer open leaves a complaint, so an empty log shows that
        // the victory was counted once.
        Assert.Empty(log.Complaints);
    }

    [Theory]
    [InlineData("falls")]
    [InlineData("leaves")]
    public void After_a_trial_a_night_is_as_it_always_was(string end)
    {
        Game.Fight();
        // Taken before the trial, as the measure for the night that is played after it.
        string night = Rules;
        Assert.Equal("episode 3; effects ; at the end HealBooster GoldBag; revivals 2; designs True", night);
        Game.GoHome();
        Game.SeeAll();

        GoInto("episode.workshop", difficulty: 0);
        // Against the night, the trial has its own episode number and two effects, and it lacks
        // the GoldBag, one revival and the designs.
        Assert.Equal("episode 1001; effects items_halved remove_gold; at the end HealBooster; revivals 1; designs False", Rules);
        // A fall goes through the refused revival and the result screen. Leaving leads straight to
        // the tab of the trials, so there is no "Back to town" to wait for.
        if (end == "falls")
        {
            Game.Fall();
            Game.PlayUntil(() => Game.Loop.Scenes.First<RevivalWindow>() is { IsOpened: true });
            Game.Tap("Let it rest");
            GoBack();
        }
        else
        {
            Game.Resolve<IStageFlow>().AbortLevel();
            Game.PlayUntil(() => Game.Loop.Scenes.First<TrialsTab>() is not null);
            Game.Play(2);
        }

        // Neither way out counts as a victory: the trial stays open and the next one locked.
        Assert.Equal("episode.market: Opened Locked Locked | episode.workshop: Opened Locked Locked", Tower);
        Game.Resolve<ILobbyTabsSwitcher>().SwitchTo(LobbyTabType.Battle);
        Game.Fight();
        Assert.Equal(night, Rules);
    }

    [Fact]
    public void The_chest_that_a_trial_guards_is_opened_for_who_asks_for_it()
    {
        Game.Resolve<IRewarder>().GiveReward(
            new CurrencyPackReward(new(CurrencyExt.Of<HardCurrency>(50))),
            RewardGivingOptions.WithCustomPresenter<TrialsChestRewardsPresenter>(),
            new RewardsMetadata { SubSource = "4003" });
        Game.Play(1);
        Assert.Contains("Trials/chest-3@2", Game.Loop.Scenes.All<Image>().Select(image => image.Picture));
        // The chest is on the screen before the gems are in the wallet; they arrive while the
        // presentation is played to its end.
        Assert.Equal(0, Game.Resolve<IWallet>().GetAmountOf<HardCurrency>());
        Game.Play(3);
        Game.SeeAll();
        Assert.Equal(50, Game.Resolve<IWallet>().GetAmountOf<HardCurrency>());
    }

    [Fact]
    public void The_tower_opens_with_the_third_night_and_says_so()
    {
        using TestGame early = Open(nightsWon: 1);
        early.Tap(early.Loop.Scenes.All<PlaceTab>()[^1]);
        early.Play(0.5);
        Assert.True(early.Shows("Opens with night 3"));
    }

    [Fact]
    public void Every_night_has_three_trials_each_with_more_in_the_way_and_more_to_win()
    {
        var effects = Game.Resolve<IEffectsConfig>();
        foreach (string id in Game.Resolve<IStagesProgressionConfig>().AllStages().Select(episode => episode.Id))
        {
            for (int difficulty = 0; difficulty < 3; difficulty++)
            {
                // Visible effects grow with the difficulty, to 1, 2 and 3; hidden ones are left
                // out of the count.
                Assert.Equal(difficulty + 1, Game.Resolve<ITrialsConfig>().EffectIds(id, difficulty).Select(effects.Get).Count(effect => !effect.IsHidden));
                Assert.Equal(2, Game.Resolve<ITrialRewardsConfig>().Rewards(id, difficulty).Count);
            }

            // Three entries, one for each difficulty, with two offsets each: the bosses come in
            // pairs.
            Assert.Equal([2, 2, 2], Game.Resolve<ITrialsBossesConfig>().GetBossParameters(id).Select(boss => boss.Offsets.Count));
        }
    }

    /// <summary>
    /// Describes the rules now in force, so two battles can be compared as text. Reading it changes
    /// the wallet: ten revival coins are added first, so that it holds some when tries 1 to 5 are
    /// asked for.
    /// </summary>
    private string Rules
    {
        get
        {
            var revival = Game.Resolve<IRevival>();
            Game.Resolve<IWallet>().Add(CurrencyExt.Of<RevivalCoin>(10), ResourceOrigin.Free);
            return $"episode {Game.Resolve<ICurrentEpisodeNumberProvider>().GetCurrentEpisodeNumber()}; "
                + $"effects {string.Join(' ', Game.Resolve<EffectRegistry>().Effects.Select(effect => effect.Id))}; "
                + $"at the end {string.Join(' ', Game.Resolve<RuntimeSkillSelectorConfig>().Boosters.Select(booster => booster.Id))}; "
                + $"revivals {Enumerable.Range(1, 5).Count(revival.IsAvailable)}; "
                + $"designs {Game.Resolve<AllowedDropProvider>().IsAllowed(new DraftDroppable(1))}";
        }
    }

    /// <summary>
    /// Brings up the tab of the trials and gives it half a second before the cells are searched. An
    /// episode without a cell gives index -1, and the lookup then throws.
    /// </summary>
    private TrialsCellItem Window(string episode, int difficulty)
    {
        Game.Resolve<ILobbyTabsSwitcher>().SwitchTo(LobbyTabType.Trials);
        Game.Play(0.5);
        int storey = Game.Loop.Scenes.All<TrialsCell>().FindIndex(cell => cell.Episode?.Id == episode);
        return Game.Loop.Scenes.All<TrialsCell>()[storey].Items[difficulty];
    }

    /// <summary>
    /// Plays from the lobby into a running battle, with the pause button as the sign that it has
    /// begun. The trial must not be merely Completed, as a click then takes the reward.
    /// </summary>
    private void GoInto(string episode, int difficulty)
    {
        Window(episode, difficulty).Click();
        Game.Play(0.5);
        Game.Tap("Untie it!");
        // Stops at a message or at the battle itself, whichever comes first, so a start without a
        // message does not wait for one.
        Game.PlayUntil(() => Game.Shows("Okay") || Game.Loop.Scenes.First<PauseButton>() is not null);
        Game.Tap("Okay");
        Game.PlayUntil(() => Game.Loop.Scenes.First<PauseButton>() is not null);
        Game.Play(0.5);
    }

    /// <summary>
    /// Expects the battle to be over, and returns only when the lobby shows the trials again and
    /// all that was waiting has been seen.
    /// </summary>
    private void GoBack()
    {
        Game.PlayUntil(() => Game.Shows("Back to town"));
        Game.Tap("Back to town");
        Game.PlayUntil(() => Game.Loop.Scenes.First<TrialsTab>() is not null);
        Game.SeeAll();
    }

    private static TestGame Open(int nightsWon)
    {
        var game = new TestGame();
        game.WaitForLobby();
        // Nights are won by tracking a victory, without playing them; each one opens the next, so
        // two wins lead to night 3.
        for (int i = 0; i < nightsWon; i++)
        {
            game.Resolve<IStagesProgressionTracker>().Track(BattleResult.Victory(0, 0, []));
        }

        return game;
    }
}
