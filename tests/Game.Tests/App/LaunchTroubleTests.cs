/*
 * Brings a launch into trouble in different ways and checks what the player sees and can do. Some
 * tests spoil files before the game starts: the save, the settings or a config. The others reach
 * the lobby first and then use Launch to replace it with a loading scene that runs a command of
 * their own, one that throws or one that never ends.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Engine.Ui.Text;
using Brightloom.Framework.Localization;
using Brightloom.Vantra.App;
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Style.Look;
using Brightloom.Vantra.Tests.Saves;
using Keystave.Commands;

namespace Brightloom.Vantra.Tests.App;

/// <summary>Whatever stops the launch, the player is told and finds a way out.</summary>
public sealed class LaunchTroubleTests
{
    [Fact]
    public void A_save_of_a_newer_version_is_left_alone_and_leads_to_the_store_or_out()
    {
        UserFolder folder = UserFolder.Temporary();
        // The bytes are kept to compare them at the end: the game must not write over a save it
        // cannot read.
        byte[] save = SaveFile.Write(folder, """
            { "Header": { "Timestamp": "2030-01-01T00:00:00Z", "FormatVersion": 1, "BuildVersion": "999.0.0", "GroupName": "main" } }
            """);
        int visits = 0;
        // The first visit fails and the second succeeds, so both the notice with the address and
        // the way without it are played.
        using var game = new TestGame(Platform.Headless() with { Folder = folder, OpenWebPage = _ => Task.FromResult(++visits > 1) });

        game.PlayUntil(() => game.Shows("You were here before"));
        game.Tap(Localize.Key("button.update"));
        Assert.True(game.Shows("No browser came when called. This is the way: https://vantra.example/details?id=brightloom.vantra"));
        game.Tap(Localize.Key("button.ok"));
        game.Tap(Localize.Key("button.update"));
        // After the page has opened, the game must neither close by itself nor go past the loader,
        // however long the player stays away.
        game.Play(40);
        Assert.False(game.Loop.App.IsClosing);
        game.Tap(Localize.Key("button.leave"));

        Assert.True(game.Loop.App.IsClosing);
        Assert.Equal(2, visits);
        Assert.Equal([SceneNames.AppEnvironment, SceneNames.Loader], game.Scenes);
        Assert.Equal(save, File.ReadAllBytes(SaveFile.In(folder)));
    }

    [Fact]
    public void The_news_of_a_lost_save_stays_until_the_player_has_read_it()
    {
        UserFolder folder = UserFolder.Temporary();
        File.WriteAllText(SaveFile.In(folder), "Not a save");
        using var game = new TestGame(Platform.Headless() with { Folder = folder });

        game.WaitForLobby();
        game.Play(2);
        Assert.True(game.Shows("A tangled save"));
        game.Tap(Localize.Key("button.ok"));
        game.Play(1);
        Assert.False(game.Shows("A tangled save"));
    }

    [Theory]
    [InlineData(1, "Kämpfen!")]
    [InlineData(60, "Fight!")]
    public void Settings_that_another_program_holds_are_waited_for_but_not_for_ever(double seconds, string expected)
    {
        UserFolder folder = UserFolder.Temporary();
        // Held with FileShare.None, the file cannot be opened by the game. Let go after 1 second,
        // its German is still read; after 60 the game has gone on without it, in English.
        string settings = folder.PathOf("preferences.json");
        File.WriteAllText(settings, """{ "local:lang": "German" }""");
        using FileStream other = new(settings, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        using var game = new TestGame(Platform.Headless() with { Folder = folder });

        game.Play(seconds);
        // Let go before waiting for the lobby, as the case with 1 second depends on the file
        // becoming readable.
        other.Dispose();
        game.PlayUntil(() => game.Scenes.Contains(SceneNames.Lobby));
        game.Play(1);

        Assert.True(game.Shows(expected));
    }

    [Fact]
    public void A_damaged_file_of_the_game_is_named()
    {
        UserFolder installation = UserFolder.Temporary();
        string shipped = ResourceFiles.FindFolder();
        // The shipped files are copied so that one can be damaged without touching those other
        // tests read.
        foreach (string file in Directory.EnumerateFiles(shipped, "*", SearchOption.AllDirectories))
        {
            string copy = installation.PathOf(Path.GetRelativePath(shipped, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }

        // A word stands where the config wants a number; the notice must name file, line and key.
        File.WriteAllText(installation.PathOf("Configs/rate_us.json"), "{ \"EpisodeToShow\": \"third\" }");
        using var game = new TestGame(Platform.Headless() with { Resources = new ResourceFiles(installation.Path) });

        game.Play(5);

        Assert.True(GameStart.HasFailed(game.Loop));
        Assert.Contains(game.Loop.Scenes.All<Label>(), label => label.Text.Contains("\nrate_us, line 1, EpisodeToShow: "));
    }

    [Fact]
    public void A_step_that_fails_ends_in_a_notice()
    {
        using var game = new TestGame();
        game.WaitForLobby();
        bool goesOn = false;
        // AndThen would set goesOn if the chain went on after the failure.
        Launch(game, progress => game.Resolve<IExecutor>().Execute(progress.Watch<FailingCommand>()).AndThen(() => goesOn = true));

        game.Play(0.1);
        Assert.False(goesOn);
        Assert.DoesNotContain("Launch", game.Scenes);
        Assert.True(GameStart.HasFailed(game.Loop));
        game.Tap("Quit · Beenden");
        Assert.True(game.Loop.App.IsClosing);
    }

    [Fact]
    public void A_step_that_never_ends_lets_the_player_choose_to_wait_or_to_leave()
    {
        using var game = new TestGame();
        game.WaitForLobby();
        Launch(game, progress => game.Resolve<IExecutor>().Execute(progress.Watch<EndlessCommand>()));

        // Choosing to wait must bring the question back later, so the second round waits for it
        // again. The check at the top of that round shows that the first answer did not close the
        // game.
        foreach (string answer in new[] { "launch.stuck.wait", "button.leave" })
        {
            Assert.False(game.Loop.App.IsClosing);
            game.PlayUntil(() => game.Shows(Localize.Key(answer)));
            game.Tap(Localize.Key(answer));
            game.Play(1);
        }

        Assert.True(game.Loop.App.IsClosing);
    }

    /// <summary>A loading scene with other steps than the game's.</summary>
    private static void Launch(TestGame game, Action<LaunchProgress> begin)
    {
        game.Loop.Scenes.Register("Launch", scene =>
        {
            scene.Add(Theme.Windows(game.Loop.Ui));
            scene.Add(new LaunchGuard(new Meter(Palette.Gold)));
        });
        game.Loop.Scenes.Unload(game.Loop.Scenes.Find(SceneNames.Lobby)!);
        game.Loop.Scenes.Load("Launch");
        begin(game.Resolve<LaunchProgress>());
    }

    private sealed class FailingCommand : ExecutableCommand
    {
        protected override void ExecuteInternal() => throw new InvalidOperationException("This step fails.");
    }

    /// <summary>
    /// Retain holds the command open, and nothing here releases it, so its end never comes.
    /// </summary>
    private sealed class EndlessCommand : ExecutableCommand
    {
        protected override void ExecuteInternal() => Retain();
    }
}
