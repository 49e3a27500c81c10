/*
 * Tries the developer table that Tab opens: its console, the purse, the adverts and the switch
 * that brings it up on errors. Start makes a game on the test's own folder, adds the developer
 * tools option unless told otherwise, and waits for the lobby. From there the tests press keys and
 * buttons, and look at windows, labels, wallet and saved files.
 */
using System.Numerics;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Input;
using Brightloom.Engine.Resources;
using Brightloom.Framework.LauncherOptions;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Posters;
using Brightloom.Vantra.Style.Look;
using Brightloom.Vantra.Tests.App;
using Brightloom.Vantra.Tools.Table;

namespace Brightloom.Vantra.Tests.Tools;

[Collection(nameof(Alone))]
public sealed class DeveloperTableTests
{
    /// <summary>
    /// Shared by all games of one test, so a second game finds what the first has left; each test
    /// gets its own, as xUnit makes a new instance for it.
    /// </summary>
    private readonly UserFolder folder = UserFolder.Temporary();

    [Fact]
    public void Players_never_see_it()
    {
        using TestGame game = Start(withTools: false);
        game.Press(Key.Tab);

        Assert.False(game.Resolve<ICurrentWindowsChecker>().IsOpened<DeveloperTable>());
    }

    [Fact]
    public void A_typed_command_runs_and_can_be_had_again()
    {
        using TestGame game = Start();
        game.Press(Key.Tab);
        game.Play(1);
        Type(game, "equip add rnd 2");
        Type(game, "nonsense");
        // Two pieces show that the first command ran once and that the nonsense added nothing.
        Assert.Equal(2, game.Resolve<IInventory>().Items.Count);

        // Select is lazy, so each key is pressed as its text is compared. Up goes back to the
        // older command and stays there on the third press; Down returns to the newer one.
        Assert.Equal(["nonsense", "equip add rnd 2", "equip add rnd 2", "nonsense"], new[] { Key.Up, Key.Up, Key.Up, Key.Down }.Select(key =>
        {
            game.Press(key);
            return Field(game).Text;
        }));

        game.Press(Key.Escape);
        Assert.False(game.Resolve<ICurrentWindowsChecker>().IsOpened<DeveloperTable>());
    }

    [Fact]
    public void It_shows_itself_with_an_error_if_it_is_told_to_and_the_night_waits()
    {
        using TestGame game = Start();
        game.Press(Key.Tab);
        game.Play(1);
        // The second switch is found by its position, so a new one put before it would break this.
        // Its page is not on show, hence includeInactive.
        game.Loop.Scenes.First<SwitchTools>(includeInactive: true)!.FindBelow<Switch>(includeInactive: true)[1].Click();
        game.Press(Key.Escape);
        game.Play(1);
        game.Fight();

        Log.Error("The needle is lost");
        game.Play(1);

        Assert.Contains("<color=red>The needle is lost</color>", game.Loop.Scenes.First<ConsoleView>()!.FindBelow<Engine.Ui.Text.Label>()[0].Text);
        // The table that came up by itself holds the fight, and closing it has to let the night go
        // on.
        Assert.True(game.Resolve<Battle.Stage.IGamePause>().IsPaused);
        game.Press(Key.Escape);
        game.Play(1);
        Assert.False(game.Resolve<Battle.Stage.IGamePause>().IsPaused);
    }

    [Fact]
    public void The_purse_is_filled_and_emptied_and_a_player_forgotten()
    {
        using (TestGame game = Start())
        {
            game.Press(Key.Tab);
            game.Play(1);
            game.Tap("Purse");
            ActionButton[] gold = [.. game.Loop.Scenes.First<CurrencyDebugPanel>()!.FindBelow<ActionButton>()];
            // The totals fit an amount that moves by tens and stops at 1: 1000 + 10 makes 1010;
            // after "0" has emptied the purse, three times "-" leaves 1 to add.
            Press("+", "Add", "-", "-", "Add");
            Assert.Equal(1010, Gold());
            Press("0", "-", "-", "-", "Add");
            Assert.Equal(1, Gold());
            game.Play(1);
            Assert.Equal("1", game.Loop.Scenes.First<CurrencyDebugPanel>()!.FindBelow<Purse>()[0].Amount);
            // Without a save at this point, finding none later would prove nothing.
            Assert.NotEmpty(folder.Find("save.*"));

            game.Tap("Forget this player and quit");
            Assert.True(game.Loop.App.IsClosing);
            game.Play(1);
            game.Loop.Preferences.Dispose();

            // Takes the first button with each caption, which the gold checks show to be the one
            // for soft currency.
            void Press(params string[] buttons) => Array.ForEach(buttons, text => gold.First(button => button.Label?.Text == text).Click());

            double Gold() => game.Resolve<IWallet>().GetAmountOf<SoftCurrency>();
        }

        // Looked at after the first game is disposed, so a save written again on its way out would
        // be noticed too.
        Assert.Empty(folder.Find("save.*"));
        using TestGame next = Start();
        Assert.Equal(0, (double)next.Resolve<IWallet>().GetAmountOf<SoftCurrency>());
    }

    [Fact]
    public void Developers_see_adverts_that_no_player_meets()
    {
        using TestGame game = Start();
        game.Press(Key.Tab);
        game.Play(1);
        game.Tap("Adverts");
        ActionButton[] buttons = [.. game.Loop.Scenes.First<MediationDebugger>()!.FindBelow<ActionButton>().Where(button => button.Label?.Text == "Show")];

        // The second advert fills a window and promises no reward; Escape closes it.
        buttons[1].Click();
        game.PlayUntil(() => game.Loop.Scenes.First<PosterWindow>() is { IsOpened: true });
        Assert.DoesNotContain(game.Loop.Scenes.All<Engine.Ui.Text.Label>(), label => label.Text.StartsWith("Your reward"));
        game.Press(Key.Escape);
        game.Play(1);

        buttons[2].Click();
        game.Press(Key.Escape);
        game.Play(1);
        // The third advert is no window: Escape has closed the table, yet the advert stays until
        // it is tapped itself.
        Assert.True(game.Shows("Old Snip, hairdresser"));
        Assert.False(game.Resolve<ICurrentWindowsChecker>().IsAnyOpened());
        game.Tap(new Vector2(500, 60));
        Assert.False(game.Shows("Old Snip, hairdresser"));
    }

    private static void Type(TestGame game, string command)
    {
        // Letters go in as text events without a step between them; the steps of the Enter press
        // come after the last one.
        foreach (char letter in command)
        {
            game.Loop.Input.Report(new InputEvent(InputEventKind.Text, Character: letter));
        }

        game.Press(Key.Enter);
    }

    private static TextBox Field(TestGame game) => game.Loop.Scenes.First<TextBox>()!;

    private TestGame Start(bool withTools = true)
    {
        var game = new TestGame(Platform.Headless() with { Folder = folder });
        // Has to happen before the wait for the lobby, which is what steps the game through its
        // start.
        if (withTools)
        {
            game.Loop.Scenes.Survivors.Add(PreservedLauncherOptions.With<DeveloperToolsLauncherOption>());
        }

        game.WaitForLobby();
        return game;
    }
}
