/*
 * Checks that the request for a rating appears for the configured episode and holds up the command
 * chain until it is answered. The journal takes down store visits, results and lobby entries, so
 * one list shows what happened and in which order.
 */
using Brightloom.Engine.Frame;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.RateUs;
using Brightloom.Vantra.Style.Look;
using Keystave.Commands;

namespace Brightloom.Vantra.Tests.RateUs;

public sealed class RateUsTests
{
    private readonly List<string> journal = [];

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_player_is_asked_once_and_the_lobby_waits_for_the_answer(bool rates)
    {
        using var lobby = new TestLobby(Platform.Headless() with { OpenWebPage = OpenWebPage });
        var config = (RateUsConfig)lobby.Resolve<IRateUsConfig>();
        int current = lobby.Resolve<ICurrentEpisodeProvider>().LastOpenedEpisode.Number;
        lobby.Resolve<IRateUsEventsEmitter>().RateUsCompleted += result => journal.Add(result.ToString());

        foreach (int episode in new[] { current - 1, current + 1, current })
        {
            config.EpisodeToShow = episode;
            EnterLobby();
        }

        // The episodes before and after the current one let the lobby through; the third entry
        // opens the window and adds nothing until the click. After the answer come the entry that
        // was held and a fresh one that asks no more.
        Assert.Equal(["lobby", "lobby"], journal);
        Assert.True(lobby.Resolve<IOpenWindowGetter>().TryGet(out FeedbackWindow? window));
        window.Object.FindBelow<ActionButton>()[rates ? 1 : 0].Click();
        EnterLobby();
        string told = new RateUsResult(1, rates).ToString();
        Assert.Equal(rates ? ["store", told, "lobby", "lobby"] : [told, "lobby", "lobby"], journal.Skip(2));

        Task<bool> OpenWebPage(Uri page)
        {
            journal.Add("store");
            return Task.FromResult(true);
        }

        void EnterLobby() => lobby.Resolve<IExecutor>().Execute<TryShowRateUsCommand>().AndThen(() => journal.Add("lobby"));
    }
}
