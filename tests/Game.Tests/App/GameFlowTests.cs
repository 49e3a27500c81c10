using Brightloom.Engine.Entities;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Input;
using Brightloom.Engine.Resources;
using Brightloom.Engine.Scenes;
using Brightloom.Framework.Tests.Sound;
using Brightloom.Framework.UI;
using Brightloom.Vantra.App;
using Brightloom.Vantra.Battle;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Flow.Environments;
using Brightloom.Vantra.Style.Look;
using Keystave;

namespace Brightloom.Vantra.Tests.App;

/// <summary>For tests of what the whole process shares, as its memory and its log: none runs beside them.</summary>
[CollectionDefinition(nameof(Alone), DisableParallelization = true)]
public sealed class Alone;

[Collection(nameof(Alone))]
public sealed class GameFlowTests
{
    [Fact]
    public void From_the_splash_to_the_lobby_into_a_level_and_back_ten_times_however_the_run_ends()
    {
        using var game = new TestGame();
        Assert.Equal([SceneNames.Splash], game.Scenes);
        game.WaitForLobby();
        Assert.Equal([SceneNames.AppEnvironment, SceneNames.Lobby], game.Scenes);
        Assert.Equal(45, game.Resolve<LaunchProgress>().StepsDone);
        Assert.True(game.Resolve<IEnvironmentChecker>().IsCurrentEnvironment<FullAppEnvironment>());

        int objects = 0;
        var memory = new List<long>();
        var battles = new List<WeakReference>();
        for (int round = 1; round <= 10; round++)
        {
            game.Fight();
            Assert.Equal([SceneNames.AppEnvironment, "episode.workshop"], game.Scenes);
            Assert.Equal("episode.workshop", game.Loop.Scenes.Active!.Name);
            battles.Add(LookAtBattle(game));

            if (round % 2 == 0)
            {
                game.GoHome();
            }
            else
            {
                game.Fall();
                game.ComeHome();
            }

            Assert.Equal([SceneNames.AppEnvironment, SceneNames.Lobby], game.Scenes);

            memory.Add(CountMemory());

            // The first round still creates what stays for good, such as the cover of the screen.
            if (round == 2)
            {
                objects = CountObjects(game);
            }
        }

        Assert.Equal(objects, CountObjects(game));

        // The runtime and a battle that is still on somebody's mind come and go, so the least of three rounds counts. Rounds that
        // leave something behind take more each time.
        Assert.InRange(memory[^3..].Min(), 0, memory[1..4].Min() + 3_000_000);

        // Whoever still listened to one of them would keep it alive; the last may be on somebody's mind until the next.
        Assert.DoesNotContain(battles.SkipLast(1), battle => battle.IsAlive);
    }

    /// <summary>What a finalizer lets go needs one more collection, and the runtime stops by itself as soon as one gains little.</summary>
    private static long CountMemory()
    {
        for (int i = 0; i < 5; i++)
        {
            GC.Collect();
            GC.WaitForPendingFinalizers();
        }

        return GC.GetTotalMemory(forceFullCollection: true);
    }

    private static WeakReference LookAtBattle(TestGame game)
    {
        World world = game.Resolve<BattleRun>().World;
        Assert.Equal(1, world.Of<PlayerTag>().Count);
        return new WeakReference(world);
    }

    [Fact]
    public void A_player_who_comes_back_gets_into_the_lobby_as_well()
    {
        UserFolder folder = UserFolder.Temporary();
        for (int start = 0; start < 2; start++)
        {
            using var game = new TestGame(Platform.Headless() with { Folder = folder });
            game.WaitForLobby();
            game.Play(1);
            game.Loop.App.Close();
            game.Loop.Step();
        }
    }

    [Fact]
    public void The_lobby_and_the_battle_are_heard_by_their_own_music()
    {
        var device = new RecordedSound();
        using var game = new TestGame(Platform.Headless() with { Sound = device });
        game.WaitForLobby();
        game.Play(1);
        Assert.Equal("Music/lobby", Music());

        game.Fight();
        Assert.Equal("Music/stage", Music());

        game.GoHome();
        Assert.Equal("Music/lobby", Music());

        string Music() => string.Join(' ', device.Voices.Where(voice => voice.IsPlaying && voice.Name.StartsWith("Music/")).Select(voice => voice.Name));
    }

    [Fact]
    public void The_back_key_leaves_one_thing_at_a_time()
    {
        using var game = new TestGame();
        game.WaitForLobby();
        game.Tap(game.Loop.Scenes.All<PlaceTab>()[3]);
        OpenAndLeaveWindow();
        Assert.False(game.Shows("Fight!"));
        game.Press(Key.Escape);
        game.Fight();

        OpenAndLeaveWindow();
        Assert.Contains("episode.workshop", game.Scenes);
        game.GoHome();
        Assert.True(game.Shows("Fight!"));

        void OpenAndLeaveWindow()
        {
            SettingsWindow window = game.Resolve<IWindowBuilder>().Open<SettingsWindow>();
            game.Play(1);
            game.Press(Key.Escape);
            game.Play(2);
            Assert.False(window.Exists);
        }
    }

    private static int CountObjects(TestGame game) => game.Loop.Scenes.All<SceneObject>(includeInactive: true).Count;
}
