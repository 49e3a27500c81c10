/*
 * Opens dialogs, notices and the spinner in a test lobby and treats them as a player would, with
 * clicks, keys and time that passes. Time stands still unless a test moves the loop on, so each
 * test decides by Play or Step when a window has had its chance to appear or go. What counts is
 * what the caller learns and whether the screen is free afterwards.
 */
using System.Numerics;
using Brightloom.Engine.Input;
using Brightloom.Framework.UI;

namespace Brightloom.Vantra.Tests.Dialogs;

public sealed class DialogTests
{
    /// <summary>
    /// Built at first use and kept for the rest of the test. xUnit creates the class anew for each
    /// test and each row of a theory, so no window is carried over.
    /// </summary>
    private TestLobby Lobby => field ??= new();

    [Theory]
    [InlineData("Keep fighting", UserResponseType.Yes)]
    [InlineData("Go home", UserResponseType.Cancel)]
    [InlineData("tap beside", UserResponseType.Cancel)]
    [InlineData("back key", UserResponseType.Cancel)]
    [InlineData("closed by the game", UserResponseType.Cancel)]
    [InlineData("scene ends", UserResponseType.Cancel)]
    public async Task A_question_is_always_answered(string action, UserResponseType expected)
    {
        Task<UserResponseType> answer = Lobby.Resolve<IUserConfirmationHandler>().Ask(new ConfirmationWindowArgs
        {
            TitleKey = "button.BackToHome",
            BodyKey = "pause.info",
            AllowNo = true,
            YesKey = "button.Resume",
            NoKey = "button.Quit",
            CancelOnBackgroundClick = true,
        });
        Lobby.Play(0.5);
        // Shows that the answer below comes from the action and not from the opening.
        Assert.False(answer.IsCompleted);

        switch (action)
        {
            case "tap beside":
                // A point near the upper edge, beside the window, which is where
                // CancelOnBackgroundClick applies.
                Lobby.Loop.Input.PointerDown(new Vector2(500, 20));
                Lobby.Loop.Input.PointerUp(new Vector2(500, 20));
                break;
            case "back key":
                Lobby.Loop.Input.KeyDown(Key.Escape);
                break;
            case "closed by the game":
                Lobby.Resolve<IWindowCloser>().CloseAllWindows();
                break;
            case "scene ends":
                Lobby.Scene.Destroy();
                break;
            default:
                // For the two buttons, the action is the very caption to click.
                Lobby.Click(action);
                break;
        }

        // A single step has to do: neither the answer nor the closing may wait for more time.
        Lobby.Loop.Step();
        // Stands before the await, so that an answer that never comes fails the test and doesn't
        // hang it.
        Assert.True(answer.IsCompletedSuccessfully);
        Assert.Equal(expected, await answer);
        Assert.False(Lobby.Resolve<ICurrentWindowsChecker>().IsAnyOpened());
    }

    [Fact]
    public async Task A_question_that_stays_can_be_acted_on_again_and_again()
    {
        int visits = 0;
        Task<UserResponseType> answer = Lobby.Resolve<IUserConfirmationHandler>().Ask(new ConfirmationWindowArgs
        {
            TitleKey = "info.forceUpdate.header",
            BodyKey = "info.forceUpdate.body",
            DoNotCloseAfterSelect = true,
            OnOk = () => visits++,
        });
        Lobby.Play(0.5);

        for (int i = 0; i < 3; i++)
        {
            Lobby.Click("Okay");
            Lobby.Play(0.5);
        }

        Assert.Equal(3, visits);
        // The question counts as answered although its window stays open, as the next line shows.
        Assert.Equal(UserResponseType.Yes, await answer);
        Assert.True(Lobby.Resolve<ICurrentWindowsChecker>().IsAnyOpened());
    }

    [Fact]
    public void Notices_go_by_themselves_and_keep_nothing_from_the_player()
    {
        IQuickPopUp notices = Lobby.Resolve<IQuickPopUp>();
        notices.Notify("No attempts left");
        Lobby.Play(0.5);
        notices.Notify("Still none");
        // The same notice twice in a row makes one window. With the first notice that gives the 2
        // expected below, not 3.
        notices.Notify("Still none");
        Lobby.Play(0.5);

        Assert.Equal(2, Lobby.Resolve<IOpenWindowsGetter>().CurrentWindows.Count);
        // Nothing is found at this point, so a tap would go through the notices to what lies
        // behind.
        Assert.Null(Lobby.Loop.Ui.Find(new Vector2(540, 570)));
        // The first notice is now 2.1 seconds old and gone, the second only 1.6 and still there.
        // Half a second later, the second has reached 2.1 as well.
        Lobby.Play(1.1);
        Assert.Single(Lobby.Resolve<IOpenWindowsGetter>().CurrentWindows);
        Lobby.Play(0.5);
        Assert.False(Lobby.Resolve<ICurrentWindowsChecker>().IsAnyOpened());
    }

    [Fact]
    public void The_spinner_keeps_the_player_out_until_it_is_hidden()
    {
        ISpinner spinner = Lobby.Resolve<ISpinner>();
        // Hiding a spinner that isn't shown must do nothing, and mustn't use up the Show that
        // follows.
        spinner.Hide();
        Task shown = spinner.Show();
        // Shows aren't counted: after two of them, the one Hide below is enough.
        spinner.Show();
        Lobby.Play(0.5);
        Lobby.Loop.Input.KeyDown(Key.Escape);
        Lobby.Play(0.5);

        Assert.True(shown.IsCompletedSuccessfully);
        // Something still covers the corner of the screen, so the back key hasn't removed the
        // spinner.
        Assert.NotNull(Lobby.Loop.Ui.Find(new Vector2(20, 20)));
        spinner.Hide();
        Lobby.Play(0.5);
        Assert.Null(Lobby.Loop.Ui.Find(new Vector2(20, 20)));
    }
}
