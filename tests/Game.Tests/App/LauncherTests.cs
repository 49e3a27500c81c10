/*
 * Starts the game through the launcher and checks that the options chosen there reach the running
 * game. The tests find a switch by the text beside it, tap it, press a start button and then ask
 * the game's services what they were given. One test plays twice on the same platform, so that
 * there is a save to reset.
 */
using System.Numerics;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Input;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui.Text;
using Brightloom.Framework.Connectivity;
using Brightloom.Framework.LauncherOptions;
using Brightloom.Framework.Localization;
using Brightloom.Framework.Time;
using Brightloom.Framework.Tutorial;
using Brightloom.Vantra.Meta.Economy.Store;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Style.Look;
using Brightloom.Vantra.Tutorial;
using Keystave.Saves;

namespace Brightloom.Vantra.Tests.App;

public sealed class LauncherTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_game_starts_with_what_a_developer_has_chosen(bool changes)
    {
        using var game = new TestGame(Platform.Headless(), withLauncher: true);
        Check tutorials = BoxOf(game, "Tutorials");
        // Tapping flips a box, so the second case turns each option but the tutorials away from
        // its default; the first taps none and checks the defaults.
        foreach (Check box in changes ? game.Loop.Scenes.All<Check>().Where(box => box != tutorials) : [])
        {
            game.Tap(box);
        }

        game.Tap("Play");
        game.WaitForLobby();

        Assert.Equal(changes, game.Resolve<IConfigurableTime>().IsConfigurable);
        Assert.Equal(changes, game.Resolve<IConnectivityDebug>().IsForceDisabled);
        Assert.Equal(changes ? 60 : null, game.Loop.Screen.FrameLimit);
        Assert.Equal(changes, game.Shows("[Trigger 'first_welcome' pulled!]"));
    }

    [Fact]
    public void A_reset_save_is_gone_before_the_game_reads_it()
    {
        Platform platform = Platform.Headless();
        using (var first = new TestGame(platform))
        {
            first.WaitForLobby();
            first.Resolve<ILocalizationLanguage>().SwitchTo(DeviceLanguage.German);
            first.Loop.App.Close();
            // Writes the German choice to disk; without it the English at the end would prove
            // nothing about the reset.
            first.Loop.Preferences.Flush();
        }

        // Makes sure that there is a save to lose.
        Assert.NotEmpty(Directory.GetFiles(platform.Folder.Path, "save.*"));
        using var game = new TestGame(platform, withLauncher: true);
        // This button also starts the game, so no tap on Play follows.
        game.Tap("Reset Save");
        game.WaitForLobby();

        Assert.True(game.Resolve<IFirstSessionChecker>().IsFirstSession);
        Assert.Equal(DeviceLanguage.English, game.Resolve<ILocalizationLanguage>().Current);
    }

    [Fact]
    public void A_developer_jumps_to_a_later_episode()
    {
        using var game = new TestGame(Platform.Headless(), withLauncher: true, withTutorials: true);
        game.Tap(BoxOf(game, "Skip till some episode"));
        // Bounds are in canvas units and the pointer in pixels, so the centre is multiplied by the
        // density.
        Vector2 field = game.Loop.Scenes.All<TextBox>()[^1].BoundsOnCanvas().Center * game.Loop.Screen.Density;
        game.Loop.Input.PointerDown(field);
        game.Loop.Input.PointerUp(field);
        // One Backspace clears a single character, so the field has to start with one digit for
        // the 3 to stand alone.
        game.Press(Key.Backspace);
        game.Loop.Input.Report(new InputEvent(InputEventKind.Text, Character: '3'));

        game.Tap("Play");
        game.WaitForLobby();

        Assert.Equal(3, game.Resolve<ICurrentEpisodeProvider>().LastOpenedEpisode.Number);
        // Tutorials are switched on for this game, so the empty list comes from the jump.
        Assert.Empty(game.Resolve<ITutor>().GetAll<IFirstSessionTutorial>(_ => true));
    }

    [Fact]
    public void A_single_night_needs_no_lobby_and_also_starts_with_what_was_chosen()
    {
        using var game = new TestGame(Platform.Headless(), withLauncher: true);
        game.Tap(BoxOf(game, "Connectivity"));

        game.Tap("A single night");

        game.PlayUntil(() => game.Shows("Start a night"));
        Assert.True(game.Resolve<IConnectivityDebug>().IsForceDisabled);
        Assert.DoesNotContain("Launcher", game.Scenes);
    }

    [Fact]
    public void What_the_command_line_asks_for_can_still_be_changed()
    {
        using var game = new TestGame(Platform.Headless(), withLauncher: true, withPlayMoney: true);
        Check playMoney = BoxOf(game, "Pay with play money");
        // Shows that the command line has set the box; the tap below then turns it off.
        Assert.True(playMoney.IsOn);

        game.Tap(playMoney);
        game.Tap("Play");
        game.WaitForLobby();

        Assert.False(game.Resolve<ILauncherOptionsHolder>().Get<PlayMoneyLauncherOption>()!.Item.Value);
    }

    /// <summary>
    /// Goes from the label up to its row and down to the first box in it. Single throws if the text
    /// is missing or appears twice, so option labels must be unique.
    /// </summary>
    private static Check BoxOf(TestGame game, string text) =>
        game.Loop.Scenes.All<Label>().Single(label => label.Text == text).FindAbove<Row>()!.FindBelow<Check>()[0];
}
