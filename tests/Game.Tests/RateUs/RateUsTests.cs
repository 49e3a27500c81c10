using Brightloom.Engine.Frame;
using Brightloom.Framework.Localization;
using Brightloom.Framework.UI;
using Brightloom.Vantra.App;
using Brightloom.Vantra.Look;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.RateUs;
using Keystave.Commands;
using Keystave.Injection;
using Keystave.Scenes;

namespace Brightloom.Vantra.Tests.RateUs;

public sealed class RateUsTests
{
    private readonly List<string> journal = [];

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_player_is_asked_once_and_the_lobby_waits_for_the_answer(bool rates)
    {
        var loop = new GameLoop(Platform.Headless() with { OpenWebPage = _ => journal.Add("store") });
        using var services = new SceneContexts(loop.Scenes);
        Assert.True(GameStart.Begin(loop));
        Container container = services.Newest!;
        var config = (RateUsConfig)container.Resolve<IRateUsConfig>();
        int current = container.Resolve<ICurrentEpisodeProvider>().LastOpenedEpisode.Number;
        container.Resolve<IRateUsEventsEmitter>().RateUsCompleted += result => journal.Add(result.ToString());

        container.Resolve<IExecutor>().Execute<LoadLocalizationCommand>();
        loop.Scenes.Register("Test lobby", scene => scene.Add(new UiRoot(loop.Ui)));
        loop.Scenes.Load("Test lobby");
        IOpenWindowGetter windows = container.Resolve<IOpenWindowGetter>();

        foreach (int episode in new[] { current - 1, current + 1, current })
        {
            config.EpisodeToShow = episode;
            EnterLobby();
        }

        Assert.Equal(["lobby", "lobby"], journal);
        Assert.True(windows.TryGet(out FeedbackWindow? window));
        window.Object.FindBelow<ActionButton>()[rates ? 1 : 0].Click();
        EnterLobby();
        string told = new RateUsResult(1, rates).ToString();
        Assert.Equal(rates ? ["store", told, "lobby", "lobby"] : [told, "lobby", "lobby"], journal.Skip(2));

        void EnterLobby() => container.Resolve<IExecutor>().Execute<TryShowRateUsCommand>().AndThen(() => journal.Add("lobby"));
    }
}
