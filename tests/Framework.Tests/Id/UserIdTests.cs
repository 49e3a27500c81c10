/*
 * Follows the id of a new player from the launch commands, which make it, through the preferences,
 * which keep it, to a label that shows it once a named scene is loaded.
 */
using Brightloom.Engine.Resources;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Text;
using Brightloom.Framework.Id;
using Keystave.Commands;
using Keystave.Saves;

namespace Brightloom.Framework.Tests.Id;

public class UserIdTests
{
    [Fact]
    public void A_new_player_gets_an_id_that_is_kept_and_shown_when_its_scene_is_loaded()
    {
        var game = new TestGame();
        game.Resolve<IExecutor>().Execute<LoadSaveCommand>().AndThen<InitializeNewSaveablesCommand>().AndThen<UnblockSavesCommand>();
        string id = game.Resolve<IUserIdProvider>().GetUserId();
        // One letter or digit and 21 more characters make 22; + and / may not come first.
        Assert.Matches("^[A-Za-z0-9][A-Za-z0-9+/]{21}$", id);
        Assert.Equal(id, game.Resolve<Preferences>().GetText("UserId"));

        var label = new Label("?", default);
        label.Add(new UserIdIndicator("Lobby"));
        game.Loop.Scenes.Register("Loader", scene => scene.Attach(new Canvas(game.Loop.Ui)).Attach(label));
        game.Loop.Scenes.Register("Lobby", _ => { });
        game.Loop.Scenes.Load("Loader");
        game.Loop.Step();
        // The indicator has cleared the "?" but waits for "Lobby". Switching the label off and on
        // meanwhile must not lose that wait.
        Assert.Equal("", label.Text);
        label.Active = false;
        label.Active = true;

        game.Loop.Scenes.Load("Lobby");
        Assert.Equal("id:" + id, label.Text);
    }
}
