/*
 * Begins the game on a headless loop, once undisturbed and once with a scene that throws while
 * loading. Begin reports the outcome as its result, so the second test goes on to the notice and
 * its button.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Vantra.App;
using Keystave.Modules;
using Keystave.Scenes;

// Each test plays a whole game: more at once only get into each other's way.
[assembly: CollectionBehavior(MaxParallelThreads = 4)]

namespace Brightloom.Vantra.Tests.App;

public class GameStartTests
{
    private readonly GameLoop loop = new(Platform.Headless());

    [Fact]
    public void The_game_starts_with_all_its_modules()
    {
        using var services = new SceneContexts(loop.Scenes);

        Assert.True(GameStart.Begin(loop));
        Assert.NotNull(services.Newest);
        // Without this check, a search that finds no installers could pass as a good start.
        Assert.NotEmpty(Types.WithParent<IModuleInstaller>());
    }

    [Fact]
    public void A_failed_start_tells_the_player_and_lets_them_leave()
    {
        using var services = new SceneContexts(loop.Scenes);
        // Throwing from the Loading event makes the start fail at a chosen scene without a broken
        // module.
        loop.Scenes.Loading += scene =>
        {
            if (scene.Name == "App Environment")
            {
                throw new KeystaveException("A module failed.");
            }
        };

        using var log = new LogLines();

        Assert.False(GameStart.Begin(loop));
        // Assert.Single also demands that the failure is logged once and nothing else is
        // complained about.
        Assert.Contains("A module failed.", Assert.Single(log.Complaints));
        loop.Step();
        loop.Scenes.First<Button>()!.Click();

        Assert.True(loop.App.IsClosing);
    }
}
