/*
 * Plays the intro in a test lobby and checks what its event reports: the seconds seen if the
 * player skipped it, or -1 if it ran to its end or something else closed it. The tests start it
 * through Open, which notes the reports in viewed and counts in prepared how often the window
 * called back.
 */
using Brightloom.Engine.Input;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Flow.Intro;

namespace Brightloom.Vantra.Tests.Flow;

public sealed class IntroTests
{
    private TestLobby Lobby => field ??= new();
    private readonly List<float> viewed = [];
    private int prepared;

    [Fact]
    public void The_intro_tells_when_it_was_skipped_and_stands_still_out_of_focus()
    {
        Open();
        Assert.Equal(1, prepared);
        Lobby.Play(2.5);
        // Skip isn't offered yet after 2.5 seconds. Click wants exactly one match and throws when
        // it finds none.
        Assert.Throws<Xunit.Sdk.SingleException>(() => Lobby.Click("Skip"));

        Lobby.Play(2.5);
        Lobby.Loop.App.SetFocus(false);
        Lobby.Play(10);
        Lobby.Loop.App.SetFocus(true);
        Lobby.Play(1);
        Lobby.Click("Skip");

        // 2.5, 2.5 and 1 second make 6. The 10 seconds out of focus don't count.
        Assert.Equal(6, Assert.Single(viewed), 0.1);
    }

    [Fact]
    public void Seen_to_the_end_or_closed_by_others_it_wasnt_skipped()
    {
        IntroVideoWindow window = Open();
        Lobby.Play(40);
        Assert.True(window.WaitForClosed().IsCompleted);

        Open();
        Lobby.Play(5);
        Lobby.Resolve<IWindowCloser>().CloseAllWindows();
        Assert.Equal([-1, -1], viewed);
    }

    [Fact]
    public void The_back_key_skips_the_intro_once_that_is_offered_and_never_what_lies_behind()
    {
        Window behind = Lobby.Resolve<IWindowBuilder>().Open<NoConnectionWindow>();
        Lobby.Play(1);
        IntroVideoWindow intro = Open();
        // The key is pressed after 0, 1, 2 and 3.5 seconds. Each round first checks that the press
        // before it closed nothing, so only the last one may skip the intro.
        foreach (double seconds in new[] { 0, 1, 1, 1.5 })
        {
            Assert.False(intro.IsClosing);
            Lobby.Play(seconds);
            Lobby.Press(Key.Escape);
        }

        Assert.True(intro.IsClosing);
        Assert.False(behind.IsClosing);
    }

    private IntroVideoWindow Open()
    {
        Lobby.Resolve<IIntroEventEmitter>().IntroVideoViewed += Note;
        IntroVideoWindow window = Lobby.Resolve<IWindowBuilder>().Open(new IntroVideoWindow.Options(() => prepared++));
        // Without this, a second Open in the same test would leave two listeners, and its report
        // would be noted twice.
        window.Closing += () => Lobby.Resolve<IIntroEventEmitter>().IntroVideoViewed -= Note;
        return window;

        void Note(float seconds) => viewed.Add(seconds);
    }
}
