using Brightloom.Engine.Frame;
using Brightloom.Vantra.App;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.RateUs;
using Keystave.Commands;
using Keystave.Injection;
using Keystave.Scenes;

namespace Brightloom.Vantra.Tests.RateUs;

public sealed class RateUsTests : IFeedbackWindow, ICurrentEpisodeProvider, IEpisodeInfo
{
    private readonly List<string> journal = [];
    private readonly TaskCompletionSource<bool> answer = new();

    public int Number { get; private set; }

    public IEpisodeInfo LastOpenedEpisode => this;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_player_is_asked_once_and_the_lobby_waits_for_the_answer(bool rates)
    {
        var loop = new GameLoop(Platform.Headless() with { OpenWebPage = _ => journal.Add("store") });
        using var services = new SceneContexts(loop.Scenes);
        Assert.True(GameStart.Begin(loop));
        Container container = services.Newest!;
        container.Bind(new ServiceDescriptor([typeof(IFeedbackWindow), typeof(ICurrentEpisodeProvider)]) { ImplementationObject = this });
        ((RateUsConfig)container.Resolve<IRateUsConfig>()).EpisodeToShow = 3;
        container.Resolve<IRateUsEventsEmitter>().RateUsCompleted += result => journal.Add(result.ToString());

        foreach (int episode in new[] { 2, 4, 3 })
        {
            Number = episode;
            EnterLobby();
        }

        Assert.Equal(["lobby", "lobby", "asked"], journal);
        answer.SetResult(rates);
        EnterLobby();
        string told = new RateUsResult(1, rates).ToString();
        Assert.Equal(rates ? ["store", told, "lobby", "lobby"] : [told, "lobby", "lobby"], journal.Skip(3));

        void EnterLobby() => container.Resolve<IExecutor>().Execute<TryShowRateUsCommand>().AndThen(() => journal.Add("lobby"));
    }

    Task<bool> IFeedbackWindow.Ask()
    {
        journal.Add("asked");
        return answer.Task;
    }
}
