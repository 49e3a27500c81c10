/*
 * Checks what a run leaves behind: night, best time, level, gold and embers after victories, falls
 * and revivals, also when the game is cut off on the way. Describe puts the whole progress into
 * one line, so a single comparison shows anything lost or counted twice. For the cut-offs a
 * SaveRecorder takes the place of the local save worker and keeps each written state. StartFrom
 * then opens a new game from such a state and describes what the player finds there. The recorder
 * has to be put in before the moment under test, as it knows only later writes.
 */
using Brightloom.Engine.Entities;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Engine.Transforms;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Battle.Rules.Damage;
using Brightloom.Vantra.Battle.Rules.Deaths;
using Brightloom.Vantra.Battle.Rules.Drops;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Framework.Localization;
using Brightloom.Framework.Tests.Time;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Stage;
using Brightloom.Vantra.Tests.Saves;
using Brightloom.Vantra.Tools.Rewind;
using Keystave.Injection;
using Keystave.Saves;
using Keystave.Saves.Format;

namespace Brightloom.Vantra.Tests.Stage;

public sealed class RunEndTests : IDisposable
{
    private TestGame Game => field ??= Open();

    private World World => Game.Resolve<World>();

    private string Progress => Describe(Game);

    public void Dispose() => Game.Dispose();

    [Fact]
    public void Nights_are_lost_and_won_and_a_fallen_hero_comes_back_for_an_ember()
    {
        Assert.Equal("night 1, best 00:00, level 1 + 0, gold 0, embers 0", Progress);

        Game.Fight();
        Game.Play(3);
        Game.Fall();
        Game.ComeHome();
        Assert.Equal("night 1, best 00:03, level 1 + 113, gold 60, embers 0", Progress);

        Game.Win();
        // The victory adds 410 gold to the 60 of the lost run. The best time is back at zero
        // because it belongs to the night now open, which nobody has played yet.
        Assert.Equal("night 2, best 00:00, level 2 + 138, gold 470, embers 1", Progress);

        Game.Fight();
        Game.Fall();
        ComeBack();
        Assert.Equal(100, World.Of<HitPoints>()[World.Of<PlayerTag>().Only()].Value);
        // The ember is gone as soon as the hero stands again, while gold and experience wait for
        // the end of the run.
        Assert.Equal("night 2, best 00:00, level 2 + 138, gold 470, embers 0", Progress);
        Game.Fall();
        StayDown();
        Game.ComeHome();
        // The revived run pays like any single fall, 60 gold and 150 experience, although the hero
        // fell twice.
        Assert.Equal("night 2, best 00:04, level 2 + 288, gold 530, embers 0", Progress);

        Game.Win();
        Assert.Equal("night 3, best 00:00, level 3 + 288, gold 1020, embers 1", Progress);
    }

    [Fact]
    public void Whoever_wins_the_last_night_hears_of_the_next_and_may_play_it_again()
    {
        var progress = Game.Resolve<IStagesProgressionTracker>();
        int last = Game.Resolve<IStagesProgressionConfig>().TotalStages;
        // Tracks a victory for each night but the last: with three nights the loop runs twice and
        // leaves the third open.
        for (int night = 1; night < last; night++)
        {
            progress.Track(BattleResult.Victory(0, 0, []));
        }

        Game.Fight();
        Game.Resolve<IStageFlow>().CompleteStage();
        Game.EndRun();
        Game.PlayUntil(() => Game.Shows(Localize.Key("episode.allWon")));
        Game.SeeAll();

        Game.Resolve<ICurrentEpisodeSelector>().Select(last);
        Game.Win();
    }

    [Theory]
    [InlineData("wins", "night 3, best 00:00, level 3 + 25, gold 900, embers 2")]
    [InlineData("falls", "night 2, best 00:03, level 2 + 175, gold 470, embers 1")]
    [InlineData("falls and comes back", "night 2, best 00:03, level 2 + 175, gold 470, embers 1", "night 2, best 00:00, level 2 + 25, gold 410, embers 0")]
    public void Nothing_is_lost_or_counted_twice_if_the_game_is_cut_off_at_any_moment_after_the_last_blow(string how, params string[] outcomes)
    {
        Game.Win();
        Game.Fight();
        Game.Play(3);
        // Put in after the first victory and 3 s of fighting, so the recorded states begin right
        // before the last blow.
        SaveRecorder written = SaveRecorder.In(Game);
        switch (how)
        {
            case "wins":
                Game.Resolve<IStageFlow>().CompleteStage();
                Game.ComeHome();
                break;
            case "falls":
                Game.Fall();
                StayDown();
                Game.ComeHome();
                break;
            default:
                Game.Fall();
                ComeBack();
                break;
        }

        // The start after that may be cut off as well.
        List<(string Outcome, SaveRecorder Written)> starts = [.. StartFromEach(written.Saves)];
        // The inner list is complete before AddRange touches starts; reading starts while it grows
        // would throw. This second round begins from states which the first round of starts wrote.
        starts.AddRange([.. StartFromEach(starts.SelectMany(start => start.Written.Saves))]);
        // Distinct keeps the order of first appearance, so the outcomes must also come in the
        // listed order. For the hero who comes back, states from before the ember is spent give
        // the reward of a fall (470 gold), later ones an unfinished run without it (410).
        Assert.Equal(outcomes, starts.Select(start => start.Outcome).Distinct());
    }

    /// <summary>Some seconds pass between the last blow and the window that says so.</summary>
    [Theory]
    [InlineData("waits")]
    [InlineData("closes the game")]
    [InlineData("leaves")]
    [InlineData("falls with the boss")]
    [InlineData("falls just before the boss")]
    [InlineData("is hurt")]
    public void The_last_blow_wins_the_night_whatever_the_player_does_next(string what)
    {
        Game.Fight();
        Entity boss = Assert.Single(Game.MeetLastBosses());
        SaveRecorder written = SaveRecorder.In(Game);
        if (what.StartsWith("falls"))
        {
            Game.Fall();
            // Zero seconds put both deaths into the same moment; otherwise the hero has been down
            // for a second when the boss dies.
            Game.Play(what == "falls with the boss" ? 0 : 1);
        }

        World.Add(boss, default(DestroyEntityTag));
        // Long enough for the game to notice the victory, short enough that its window is not
        // there yet.
        Game.Play(0.2);
        if (what == "closes the game")
        {
            // The newest state already holds the full reward, the same as after coming home in the
            // usual way.
            Assert.Equal("night 2, best 00:00, level 2 + 25, gold 410, embers 1", StartFrom(written.Saves[^1]).Outcome);
        }
        else if (what == "leaves")
        {
            Game.PressHome();
        }
        else if (what == "is hurt")
        {
            MeetMurderer();
        }

        Game.ComeHome();
        Assert.Equal("night 2, best 00:00, level 2 + 25, gold 410, embers 1", Progress);
    }

    [Fact]
    public void A_tester_who_turns_the_clock_back_after_the_last_blow_has_not_won_and_can_fall()
    {
        Game.Fight();
        World.Add(Assert.Single(Game.MeetLastBosses()), default(DestroyEntityTag));
        Game.Play(0.2);
        Assert.True(Game.Resolve<StageFlow>().IsWon);

        Game.Resolve<Container>().Create<StageRewinder>().RewindTo(60, share: 0);
        Game.Play(0.2);
        // The same creep cannot undo a victory in the test above. Here it must be able to kill,
        // which shows that the rewind took the victory back.
        MeetMurderer();
        Game.ComeHome();
        // The last digit of the seconds is left open, since the fall comes a little after the
        // minute to which the clock was turned.
        Assert.StartsWith("night 1, best 01:0", Progress);
    }

    [Fact]
    public void What_is_beaten_after_the_hero_fell_counts_for_the_goals_as_the_player_sees_it()
    {
        int counted = 0;
        // Keeps the number that the finished run reports, to be compared with the counter in the
        // battle.
        Game.Resolve<IBattleResultEventEmitter>().Tracked += run => counted = run.EnemiesKilled;
        Game.Fight();
        var killed = Game.Resolve<KilledEnemies>();
        Game.Play(5);
        Game.Fall();
        Game.Play(0.2);
        // Read right before the bomb, so that any growth happened after the fall.
        int before = killed.Amount;
        Game.Resolve<DropsHandler>().Process(new BombDroppable());

        Game.ComeHome();
        Assert.True(killed.Amount > before);
        Assert.Equal(killed.Amount, counted);
    }

    /// <summary>The game often writes what it has written before.</summary>
    private static IEnumerable<(string Outcome, SaveRecorder Written)> StartFromEach(IEnumerable<byte[]> saves) =>
        saves.DistinctBy(Convert.ToBase64String).Select(StartFrom);

    /// <summary>
    /// Writes the bytes as the save file of a fresh folder and starts a game from it. The recorder
    /// goes in once the lobby is there, so it holds what SeeAll makes the game write. The progress
    /// is described before the game is disposed; the recorder is plain memory and may outlive it.
    /// </summary>
    private static (string Outcome, SaveRecorder Written) StartFrom(byte[] save)
    {
        UserFolder folder = UserFolder.Temporary();
        File.WriteAllBytes(SaveFile.In(folder), save);
        using TestGame game = Open(folder);
        SaveRecorder written = SaveRecorder.In(game);
        game.SeeAll();
        return (Describe(game), written);
    }

    /// <summary>Somebody whose touch nobody survives who can be hurt.</summary>
    private void MeetMurderer()
    {
        Entity creep = World.Create(Game.Resolve<CreepTemplates>().Get("round"));
        World.Of<LocalTransform>()[creep].Point = World.Of<PlayerData>().Single().Position;
        // Far more than the 100 hit points of the hero, at whose very position the creep stands.
        World.Of<DamageAmount>()[creep].BaseValue = 1000;
    }

    private void ComeBack()
    {
        Game.PlayUntil(() => Game.Loop.Scenes.First<RevivalWindow>() is { IsOpened: true });
        Game.Tap("Light it!");
        Game.PlayUntil(() => Game.Resolve<StageFlow>().IsPlaying);
        // These seconds belong to the same run and count towards its best time.
        Game.Play(3);
    }

    private void StayDown()
    {
        Game.PlayUntil(() => Game.Loop.Scenes.First<RevivalWindow>() is { IsOpened: true });
        Game.Tap("Let it rest");
    }

    /// <summary>
    /// Amounts are cut to whole numbers and the time to whole seconds: 63.9 s reads 01:03.
    /// </summary>
    private static string Describe(TestGame game)
    {
        IWallet wallet = game.Resolve<IWallet>();
        return $"night {game.Resolve<ICurrentEpisodeProvider>().LastOpenedEpisode.Number}, "
            + $@"best {game.Resolve<IBestStageTimeProvider>().CurrentStageBestTime:mm\:ss}, "
            + $"level {game.Resolve<IPlayerLevelProvider>().Level} + {game.Resolve<IPlayerExperience>().CurrentExperience}, "
            + $"gold {(int)wallet.GetAmountOf<SoftCurrency>()}, embers {(int)wallet.GetAmountOf<RevivalCoin>()}";
    }

    /// <summary>
    /// Without a given folder each game gets a new one, so no test sees the progress of another.
    /// The clock starts at the same time for all, which keeps the outcomes equal from day to day.
    /// </summary>
    private static TestGame Open(UserFolder? folder = null)
    {
        var game = new TestGame(Platform.Headless() with { Folder = folder ?? UserFolder.Temporary(), Time = new ManualTime("2026-05-12 12:00") });
        game.WaitForLobby();
        return game;
    }

    /// <summary>Keeps each state that the game writes.</summary>
    private sealed class SaveRecorder : ISaveIoWorker
    {
        /// <summary>
        /// In the order of writing, so the last one is the newest.
        /// </summary>
        public List<byte[]> Saves { get; } = [];

        public static SaveRecorder In(TestGame game)
        {
            var recorder = new SaveRecorder();
            game.Resolve<SaveWorkers>().Local = recorder;
            return recorder;
        }

        /// <summary>
        /// The game has loaded before the recorder is put in, so a read here would be unexpected
        /// and should fail loudly.
        /// </summary>
        public Task<IReadOnlyList<SaveModel>> Read(Func<byte[], SaveModel> parse) => throw new NotSupportedException();

        /// <summary>
        /// Taking the value at once fixes the state as it is at this moment. The answer true tells
        /// the game that the write succeeded.
        /// </summary>
        public Task<bool> Write(string group, Lazy<byte[]> data)
        {
            Saves.Add(data.Value);
            return Task.FromResult(true);
        }
    }
}
