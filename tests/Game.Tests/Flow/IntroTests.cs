using Brightloom.Framework.UI;
using Brightloom.Vantra.Flow.Intro;

namespace Brightloom.Vantra.Tests.Flow;

public sealed class IntroTests
{
    private readonly TestLobby lobby = new();
    private readonly List<float> viewed = [];
    private int prepared;

    [Fact]
    public void The_intro_tells_when_it_was_skipped_and_stands_still_out_of_focus()
    {
        Open();
        Assert.Equal(1, prepared);
        lobby.Play(2.5);
        Assert.Throws<Xunit.Sdk.SingleException>(() => lobby.Click("Skip"));

        lobby.Play(2.5);
        lobby.Loop.App.SetFocus(false);
        lobby.Play(10);
        lobby.Loop.App.SetFocus(true);
        lobby.Play(1);
        lobby.Click("Skip");

        Assert.Equal(6, Assert.Single(viewed), 0.1);
    }

    [Fact]
    public void Seen_to_the_end_or_closed_by_others_it_wasnt_skipped()
    {
        IntroVideoWindow window = Open();
        lobby.Play(40);
        Assert.True(window.WaitForClosed().IsCompleted);

        Open();
        lobby.Play(5);
        lobby.Resolve<IWindowCloser>().CloseAllWindows();
        Assert.Equal([-1, -1], viewed);
    }

    private IntroVideoWindow Open()
    {
        lobby.Resolve<IIntroEventEmitter>().IntroVideoViewed += Note;
        IntroVideoWindow window = lobby.Resolve<IWindowBuilder>().Open(new IntroVideoWindow.Options(() => prepared++));
        window.Closing += () => lobby.Resolve<IIntroEventEmitter>().IntroVideoViewed -= Note;
        return window;

        void Note(float seconds) => viewed.Add(seconds);
    }
}
