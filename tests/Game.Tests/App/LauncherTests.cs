using Brightloom.Engine.Frame;
using Brightloom.Framework.Connectivity;
using Brightloom.Framework.Time;
using Brightloom.Vantra.Look;

namespace Brightloom.Vantra.Tests.App;

public sealed class LauncherTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_game_starts_with_what_a_developer_has_chosen(bool clears)
    {
        using var game = new TestGame(Platform.Headless(), withLauncher: true);
        foreach (Check box in clears ? game.Loop.Scenes.All<Check>() : [])
        {
            game.Tap(box);
        }

        game.Tap("Play");
        game.PlayUntil(() => game.Shows("Fight!"));

        Assert.Equal(clears, game.Resolve<IConfigurableTime>().IsConfigurable);
        Assert.Equal(clears, game.Resolve<IConnectivityDebug>().IsForceDisabled);
    }
}
