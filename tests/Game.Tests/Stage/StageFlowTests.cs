/*
 * Checks how a run begins, pauses and ends, above all when something goes wrong on the way. Each
 * test opens its own game in the lobby at the first use of Game. Where a service has to fail, Bind
 * adds one of the small classes at the bottom to the game's container before the fight is started,
 * so that the run meets it. The tests then drive the game by taps, keys, focus and IStageFlow, and
 * look at the pause, the windows, the scene and the energy.
 */
using Brightloom.Engine.Entities;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Input;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Battle;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Battle.Rules.Damage;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Statistics;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Stage;
using Keystave.Injection;

namespace Brightloom.Vantra.Tests.Stage;

public sealed class StageFlowTests : IDisposable
{
    private TestGame Game => field ??= Open();

    private BattleRun Battle => Game.Resolve<BattleRun>();

    public void Dispose() => Game.Dispose();

    [Fact]
    public void The_hero_comes_as_strong_as_whoever_starts_the_run_says()
    {
        Game.Tap("Fight!");
        // Changed right after the tap, before another frame is played, so the hero is made from
        // the new numbers and not from the usual 10 and 100.
        PlayerStartingStats stats = Game.Resolve<PlayerStartingStats>();
        Assert.Equal((10, 100), (stats.Attack, stats.Hp));
        (stats.Attack, stats.Hp) = (38, 402);
        Game.Play(4);

        Entity hero = Battle.World.Of<PlayerTag>().Only();
        Assert.Equal((38, 402), (Battle.World.Of<PlayerAttackReference>()[hero].Attack, Battle.World.Of<HitPoints>()[hero].MaxValue));
    }

    [Fact]
    public void What_the_hero_does_is_counted_from_his_first_blow()
    {
        Game.Fight();
        Assert.Equal(1, Game.Resolve<StageSkillLevelsTimeline>().GetOverallExpLevel(0));
        Game.PlayUntil(() => Game.Resolve<KilledEnemies>().Amount > 0);

        // Each kill must fall into exactly one span of 30 seconds: spans of 2 and 3 need a total
        // of 5.
        Assert.Equal(Game.Resolve<KilledEnemies>().Amount, Game.Resolve<KilledEnemiesProvider>().By30Seconds.Sum());
        Assert.True(Game.Resolve<PlayerDamageProvider>().Actual.Total > 0);
    }

    [Fact]
    public void The_fight_stands_still_while_the_player_is_away_or_sets_something()
    {
        Game.Fight();

        Game.Loop.App.SetFocus(false);
        Game.Play(1);
        // Coming back must not resume the fight by itself; the pause window stays until the player
        // closes it.
        Game.Loop.App.SetFocus(true);
        Game.Play(1);
        Assert.True(Battle.IsPaused);

        PauseWindow pause = Assert.Single(Game.Loop.Scenes.All<PauseWindow>());
        // Now two windows lie on each other. The first Escape closes only the settings, and the
        // fight must wait for the second.
        Game.Resolve<IWindowBuilder>().Open<SettingsWindow>();
        Game.Play(1);
        Game.Press(Key.Escape);
        Game.Play(1);
        Assert.True(Battle.IsPaused);

        Game.Press(Key.Escape);
        Game.Play(1);
        Assert.False(pause.Exists);
        Assert.False(Battle.IsPaused);
    }

    [Fact]
    public void The_back_key_keeps_a_player_fighting_who_is_asked_whether_to_go_home()
    {
        Game.Fight();
        Game.PressHome();
        Game.Play(0.5);
        Assert.True(Game.Shows("Go home"));

        // The question lies on the pause window. Each round checks that the fight still waits and
        // then closes the upper one, so only the second Escape lets it go on.
        for (int windows = 2; windows > 0; windows--)
        {
            Assert.True(Battle.IsPaused);
            Game.Press(Key.Escape);
            Game.Play(0.5);
        }

        Assert.False(Battle.IsPaused);
        Assert.True(Game.Resolve<StageFlow>().IsPlaying);
    }

    [Fact]
    public void Who_turns_away_before_the_fight_begins_finds_it_paused()
    {
        Game.Tap("Fight!");
        // At this point the run has been started but the fight has not, so the pause has to be
        // remembered until it does.
        Game.Play(1.5);
        Game.Loop.App.SetFocus(false);
        Game.Play(5);

        Assert.True(Battle.IsPaused);
        Assert.Single(Game.Loop.Scenes.All<PauseWindow>());
    }

    [Fact]
    public void After_the_end_nothing_sets_the_fight_going_again()
    {
        Game.Fight();
        Game.Press(Key.Escape);
        Game.Play(1);
        Game.Resolve<IStageFlow>().AbortLevel();
        Game.Resolve<IStageFlow>().CompleteStage();
        // Closing the pause window would usually resume the fight. After the end of the run it
        // must not.
        Game.Resolve<IWindowCloser>().CloseAllWindows();
        Game.Play(0.5);

        Assert.True(Battle.IsPaused);
        Game.WaitForLobby();
    }

    [Fact]
    public void Who_fails_to_hear_of_a_pause_keeps_nobody_in_the_fight()
    {
        // The listener throws when the fight is paused and when it goes on. The way home leads
        // through a pause, and one failing listener must not block it.
        Bind<IGamePauseListener>(new Sleeper());

        Game.Fight();
        Game.GoHome();

        Assert.Equal(SceneNames.Lobby, Game.Scenes.Last());
    }

    [Fact]
    public void Who_wins_with_his_last_breath_has_won_and_comes_home_whatever_fails_on_the_way()
    {
        Bind<IStageEndPreProcessor>(new Broken());
        Game.Fight();
        Game.Fall();
        Game.Play(0.5);
        Game.Resolve<IStageFlow>().CompleteStage();
        // The victory came first, so giving up afterwards must not turn it into a defeat, and
        // neither must the fall before it.
        Game.Resolve<IStageFlow>().AbortLevel();
        Game.Play(3);

        Assert.Single(Game.Loop.Scenes.All<VictoryWindow>());
        Game.ComeHome();
        // The second night is open, so the victory was counted although the end processor threw.
        Assert.Equal(2, Game.Resolve<ICurrentEpisodeProvider>().LastOpenedEpisode.Number);
    }

    [Fact]
    public void What_a_mode_changes_for_its_run_is_changed_back_also_when_the_run_fails()
    {
        var strict = new Strict();
        Bind<IBattleModeProcessor>(strict);

        Game.Tap("Fight!");
        Game.PlayUntil(() => Game.Shows("The road is blocked. Your energy is back."));

        // The mode is left once although entering it threw halfway, so whatever it had changed by
        // then can be undone.
        Assert.Equal(["begins", "is left"], strict.Journal);
    }

    [Theory]
    [InlineData("throws")]
    [InlineData("fails later")]
    [InlineData("never ends")]
    public void Where_the_fight_cannot_begin_the_player_is_back_with_their_energy_and_may_try_again(string how)
    {
        var trouble = new Trouble(how, Game.Loop);
        Bind<IStagePreProcessor>(trouble);
        // Read before the tap takes the price of the ticket, so the later comparison shows that
        // all of it came back.
        int energy = Game.Resolve<IEnergy>().CurrentValue;

        Game.Tap("Fight!");
        // In the case that never ends, this message can come only if the game stops waiting by
        // itself.
        Game.PlayUntil(() => Game.Shows("The road is blocked. Your energy is back."));
        Assert.Equal(SceneNames.Lobby, Game.Scenes.Last());
        Assert.Equal(energy, Game.Resolve<IEnergy>().CurrentValue);

        // The same processor now finishes at once, so the new attempt shows that the failed one
        // left nothing behind that blocks a run.
        trouble.IsOver = true;
        Game.Play(3);
        Game.Fight();
    }

    [Fact]
    public void Who_leaves_before_the_fight_begins_has_used_their_ticket()
    {
        int energy = Game.Resolve<IEnergy>().CurrentValue;
        ((BattleEnergyConfig)Game.Resolve<IBattleEnergyConfig>()).BattleTicketEnergy = 5;
        Game.Tap("Fight!");
        Game.Play(1.5);
        // Leaving by choice is no failure: the run ends before the fight begins, but the energy
        // stays spent and no message promises it back.
        Game.Resolve<IStageFlow>().AbortLevel();
        Game.WaitForLobby();
        Game.Play(3);

        Assert.True(Game.Resolve<IEnergy>().CurrentValue < energy);
        Assert.False(Game.Shows("The road is blocked. Your energy is back."));
    }

    /// <summary>
    /// Gives the ticket a price of 5. If it cost nothing, energy given back and energy never taken
    /// would look the same.
    /// </summary>
    private static TestGame Open()
    {
        var game = new TestGame();
        game.WaitForLobby();
        ((BattleEnergyConfig)game.Resolve<IBattleEnergyConfig>()).BattleTicketEnergy = 5;
        return game;
    }

    /// <summary>
    /// Name the interface as T when calling: left to be inferred, it would be the class of the
    /// instance, and the service would be registered under that. PrepareServices comes last, after
    /// the registration.
    /// </summary>
    private void Bind<T>(T service)
        where T : class
    {
        var services = new ContainerService(Game.Resolve<Container>());
        services.Add<T>().ImplementedByInstance(service);
        services.PrepareServices();
    }

    private sealed class Trouble(string how, GameLoop loop) : IStagePreProcessor
    {
        public bool IsOver { get; set; }

        /// <summary>
        /// As the method is async, even the immediate throw reaches the caller through the task.
        /// The second case waits a second of the loop's time and then throws below; the last awaits
        /// a task that nobody completes.
        /// </summary>
        public async Task Process()
        {
            if (!IsOver)
            {
                await (how switch
                {
                    "throws" => throw new InvalidOperationException("The stage isn't ready."),
                    "fails later" => loop.Waits.Seconds(1),
                    _ => new TaskCompletionSource().Task,
                });
                throw new InvalidOperationException("The stage still isn't ready.");
            }
        }
    }

    private sealed class Sleeper : IGamePauseListener
    {
        public void OnPause() => throw new InvalidOperationException("asleep");

        public void OnResume() => OnPause();
    }

    private sealed class Broken : IStageEndPreProcessor
    {
        public Task OnStageEnd(StageEndReason reason) => throw new InvalidOperationException("Nobody wants to hear it.");
    }

    private sealed class Strict : TypedBattleModeProcessor<DefaultMode>
    {
        public List<string> Journal { get; } = [];

        protected override void ProcessInternal(StageData stage, DefaultMode mode)
        {
            // Noted before the throw, so the journal proves that the mode was really entered.
            Journal.Add("begins");
            throw new InvalidOperationException("These rules can't be played.");
        }

        protected override void ProcessExitInternal(StageData stage, DefaultMode mode) => Journal.Add("is left");
    }
}
