/*
 * Leads the EpisodesProgressionHandler through victories, defeats and selections, and checks the
 * episodes it reports, the best time, its events and what depends on progress: blocked skills,
 * revival and the current episode number. Begin must come first in a test, since it sets the
 * handler and connects its events to the journal; Win and Lose then pass results to Track. State
 * saves and reloads the handler before reading it, so each look at it also tests the save data.
 */
using Brightloom.Engine.Frame;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Progression;
using Keystave.Modules;
using Keystave.Saves;

namespace Brightloom.Vantra.Tests.Meta.Progression;

/// <summary>A story of three episodes.</summary>
public sealed class EpisodesProgressionTests
{
    /// <summary>
    /// Events in the order they were raised: "result" for Tracked, "changed n" for
    /// StagesProgressionChanged with the number it passed on.
    /// </summary>
    private readonly List<string> journal = [];
    private EpisodesProgressionHandler progress = null!;

    [Fact]
    public void Victories_lead_through_the_story_and_defeats_are_measured_by_their_length()
    {
        Begin();
        Assert.Equal("1 of 1", State);

        // Only the first defeat sets a best time and raises a change. The equal 90 seconds and the
        // shorter 20 are tracked as results and nothing more.
        Lose(90);
        Lose(90);
        Lose(20);
        Assert.Equal("1 of 1, survived 00:01:30", State);
        Assert.Equal(["result", "changed 1", "result", "result"], journal);

        Win();
        Assert.Equal("2 of 2", State);
        // These two open 3 and then 4, one beyond the three configured stages, where the handler
        // answers with the "coming soon" episode.
        Win();
        Win();
        Assert.Equal("4 of 4", State);
        Assert.Equal(new EpisodeInfo(4, "episode.comingsoon", true), progress.LastOpenedEpisode);
    }

    [Fact]
    public void Playing_an_earlier_episode_again_changes_nothing()
    {
        Begin();
        Win();
        progress.Select(1);
        journal.Clear();

        // The first victory had moved the selection to 2, and Select went back to 1. Winning there
        // again must neither open an episode nor move the selection, and the 500 seconds must not
        // turn up in State as a best time.
        Win();
        Lose(500);
        Assert.Equal("1 of 2", State);
        Assert.Equal(["result", "result"], journal);

        progress.Select(2);
        Assert.Equal("2 of 2", State);
        Assert.Equal("changed 2", journal[^1]);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_single_run_elsewhere_leads_back_to_what_was_selected(bool isFinished)
    {
        Begin();
        Win();
        progress.Select(1);
        // Episode 3 isn't open yet, but a temporary selection may go there, and it outlasts the
        // save and reload in State.
        progress.SelectTemporarily(3);
        Assert.Equal("3 of 2", State);
        journal.Clear();

        // Both ways out of the run must end the temporary selection. The victory in 3 opens
        // nothing either, as the last opened episode stays 2.
        if (isFinished)
        {
            Win();
        }
        else
        {
            progress.OnLeave();
        }

        // The lobby has shown the other one until now.
        Assert.Equal("1 of 2", State);
        // The event is raised even though no episode was opened, and it carries the last opened
        // number, 2, not the selected 1.
        Assert.Equal("changed 2", journal[^1]);
    }

    /// <summary>
    /// Opening b frees Drill, and opening c frees Mine as well. Rpg hangs on "elsewhere", which
    /// isn't among the stages, so it stays blocked even when the story is done.
    /// </summary>
    [Theory]
    [InlineData(1, "Drill, Mine, Rpg")]
    [InlineData(2, "Mine, Rpg")]
    [InlineData(4, "Rpg")]
    public void An_opened_episode_sets_its_skills_free_whatever_is_played(int opened, string stillHeld)
    {
        TestLobby lobby = Begin();
        var skills = (SkillBlacklistConfig)lobby.Resolve<ISkillBlacklistConfig>();
        skills.BlackList = ["Rpg", "Mine", "Drill"];
        skills.UnlockOnEpisode = new() { ["b"] = ["Drill", "Brick"], ["c"] = ["Mine"], ["elsewhere"] = ["Rpg"] };
        for (int i = 1; i < opened; i++)
        {
            Win();
        }

        // Returns to the first episode, so that the result can only come from what was opened, not
        // from what is selected.
        progress.Select(1);
        ISkillBlocker blocker = lobby.Resolve<ISkillBlocker>();
        Assert.Equal(stillHeld, string.Join(", ", SkillTypes.All.Where(blocker.IsBlocked)));
    }

    /// <summary>
    /// The first row could pay but has opened only episode 1, where 2 is asked for. The others try
    /// the edges of the two prices: 30 gems are enough without a coin, 6 coins and 29 gems are one
    /// short of both, and 7 coins are enough without a gem.
    /// </summary>
    [Theory]
    [InlineData(1, 9, 99, false)]
    [InlineData(2, 0, 30, true)]
    [InlineData(2, 6, 29, false)]
    [InlineData(2, 7, 0, true)]
    public void Who_has_come_far_enough_and_can_pay_may_revive_the_hero(int opened, int coins, int gems, bool isUnlocked)
    {
        TestLobby lobby = Begin(hasNetwork: false);
        var config = (RevivalConfig)lobby.Resolve<IRevivalConfig>();
        (config.Enabled, config.EnableFromEpisode, config.RevivalCostInGems) = (true, 2, 30);
        (config.RevivalStartCostInCoins, config.RevivalIncrementCostInCoins) = (3, 2);
        IWallet wallet = lobby.Resolve<IWallet>();
        wallet.Add(CurrencyExt.Of<RevivalCoin>(coins), ResourceOrigin.Unknown);
        wallet.Add(CurrencyExt.Of<HardCurrency>(gems), ResourceOrigin.Unknown);
        for (int i = 1; i < opened; i++)
        {
            Win();
        }

        // The third costs 3 and twice 2 more.
        Assert.Equal(isUnlocked, lobby.Resolve<IRevivalUnlockedProvider>().IsUnlocked(tryNumber: 3));
    }

    [Fact]
    public void A_stage_of_a_special_mode_counts_as_the_episode_that_the_mode_names()
    {
        IStageSelector stages = Begin().Resolve<IStageSelector>();
        // Both processors accept the trial mode. The one with high priority stands second, so
        // getting 6 shows that priority decides and not the order of the list. For a mode that
        // neither accepts, the number comes from the progress.
        var numbers = new CurrentEpisodeNumberProvider(progress, stages, [new Trial(Priority.Low, 5), new Trial(Priority.High, 6)]);
        Assert.Equal(1, numbers.GetCurrentEpisodeNumber());

        stages.Select(new StageData("trial", new TrialMode(), 0));
        Assert.Equal(6, numbers.GetCurrentEpisodeNumber());

        stages.Select(new StageData("a", BattleMode.Default, 1));
        Assert.Equal(1, numbers.GetCurrentEpisodeNumber());
    }

    /// <summary>As it is after a restart.</summary>
    private string State
    {
        get
        {
            SaveComponent save = ((ISaveable)progress).Serialize();
            ((ISaveable)progress).Deserialize(save, default);
            string place = $"{progress.CurrentSelectedEpisode.Number} of {progress.LastOpenedEpisode.Number}";
            return progress.CurrentStageBestTime > TimeSpan.Zero ? $"{place}, survived {progress.CurrentStageBestTime}" : place;
        }
    }

    private TestLobby Begin(bool hasNetwork = true)
    {
        var lobby = new TestLobby(Platform.Headless() with { HasNetwork = () => hasNetwork });
        ((StagesProgressionConfig)lobby.Resolve<IStagesProgressionConfig>()).Stages = ["a", "b", "c"];
        // Resolved after the stages are replaced, so that the handler works on a, b and c. The
        // journal holds only what is raised once the two handlers below are attached.
        progress = (EpisodesProgressionHandler)lobby.Resolve<ICurrentEpisodeProvider>();
        progress.Tracked += _ => journal.Add("result");
        progress.StagesProgressionChanged += last => journal.Add($"changed {last}");
        return lobby;
    }

    private void Win() => progress.Track(BattleResult.Victory(100, 3, []));

    private void Lose(int seconds) => progress.Track(BattleResult.Defeat(seconds, 100, 1, []));

    private sealed class TrialMode : BattleMode;

    private sealed record Trial(Priority Priority, int Episode) : ICurrentEpisodeNumberForModeProcessor
    {
        public bool CanProcess(BattleMode mode) => mode is TrialMode;

        public int Process(StageData stage) => Episode;
    }
}
