using Brightloom.Engine.Frame;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Framework.Tutorial;

namespace Brightloom.Vantra.Tests.Tutorial;

public class LobbyTutorialTests
{
    [Fact]
    public void A_new_place_of_the_lobby_introduces_itself_until_the_player_has_seen_it_to_the_end()
    {
        Platform device = Platform.Headless();
        using (var before = new TestGame(device))
        {
            before.PlayUntil(() => before.Shows("Fight!"));
            before.Play(1);
        }

        for (int start = 0; start < 2; start++)
        {
            using var game = new TestGame(device, withTutorials: true);
            game.PlayUntil(() => game.Shows("The loom"));
            Assert.False(Find(game, "evo_button").Interactable);

            game.Tap("Show me!");
            foreach (string button in start == 0 ? ["evo_button"] : new[] { "evo_button", "fight", "play" })
            {
                game.PlayUntil(() => game.Loop.Scenes.First<TutorialFocusWindow>() is { IsOpened: true });
                game.Tap(Find(game, button));
                game.Play(1);
            }
        }

        using var after = new TestGame(device, withTutorials: true);
        after.PlayUntil(() => after.Shows("Fight!"));
        after.Play(2);
        Assert.False(after.Shows("The loom"));
    }

    private static Button Find(TestGame game, string anchor) => game.Loop.Scenes.GetAnchor(anchor).Button;
}
