using System.Numerics;
using Brightloom.Engine.Input;
using Brightloom.Framework.UI;

namespace Brightloom.Vantra.Tests.Dialogs;

public sealed class DialogTests
{
    private readonly TestLobby lobby = new();

    [Theory]
    [InlineData("Keep fighting", UserResponseType.Yes)]
    [InlineData("Go home", UserResponseType.Cancel)]
    [InlineData("tap beside", UserResponseType.Cancel)]
    [InlineData("back key", UserResponseType.Cancel)]
    [InlineData("closed by the game", UserResponseType.Cancel)]
    [InlineData("scene ends", UserResponseType.Cancel)]
    public async Task A_question_is_always_answered(string action, UserResponseType expected)
    {
        Task<UserResponseType> answer = lobby.Resolve<IUserConfirmationHandler>().Ask(new ConfirmationWindowArgs
        {
            TitleKey = "button.BackToHome",
            BodyKey = "pause.info",
            AllowNo = true,
            YesKey = "button.Resume",
            NoKey = "button.Quit",
            CancelOnBackgroundClick = true,
        });
        lobby.Play(0.5);
        Assert.False(answer.IsCompleted);

        switch (action)
        {
            case "tap beside":
                lobby.Loop.Input.PointerDown(new Vector2(500, 20));
                lobby.Loop.Input.PointerUp(new Vector2(500, 20));
                break;
            case "back key":
                lobby.Loop.Input.KeyDown(Key.Escape);
                break;
            case "closed by the game":
                lobby.Resolve<IWindowCloser>().CloseAllWindows();
                break;
            case "scene ends":
                lobby.Scene.Destroy();
                break;
            default:
                lobby.Click(action);
                break;
        }

        lobby.Loop.Step();
        Assert.True(answer.IsCompletedSuccessfully);
        Assert.Equal(expected, await answer);
        Assert.False(lobby.Resolve<ICurrentWindowsChecker>().IsAnyOpened());
    }

    [Fact]
    public async Task A_question_that_stays_can_be_acted_on_again_and_again()
    {
        int visits = 0;
        Task<UserResponseType> answer = lobby.Resolve<IUserConfirmationHandler>().Ask(new ConfirmationWindowArgs
        {
            TitleKey = "info.forceUpdate.header",
            BodyKey = "info.forceUpdate.body",
            DoNotCloseAfterSelect = true,
            OnOk = () => visits++,
        });
        lobby.Play(0.5);

        for (int i = 0; i < 3; i++)
        {
            lobby.Click("Okay");
            lobby.Play(0.5);
        }

        Assert.Equal(3, visits);
        Assert.Equal(UserResponseType.Yes, await answer);
        Assert.True(lobby.Resolve<ICurrentWindowsChecker>().IsAnyOpened());
    }

    [Fact]
    public void Notices_go_by_themselves_and_keep_nothing_from_the_player()
    {
        IQuickPopUp notices = lobby.Resolve<IQuickPopUp>();
        notices.Notify("No attempts left");
        lobby.Play(0.5);
        notices.Notify("Still none");
        lobby.Play(0.5);

        Assert.Equal(2, lobby.Resolve<IOpenWindowsGetter>().CurrentWindows.Count);
        Assert.Null(lobby.Loop.Ui.Find(new Vector2(540, 570)));
        lobby.Play(1.1);
        Assert.Single(lobby.Resolve<IOpenWindowsGetter>().CurrentWindows);
        lobby.Play(0.5);
        Assert.False(lobby.Resolve<ICurrentWindowsChecker>().IsAnyOpened());
    }

    [Fact]
    public void The_spinner_keeps_the_player_out_until_it_is_hidden()
    {
        ISpinner spinner = lobby.Resolve<ISpinner>();
        spinner.Hide();
        Task shown = spinner.Show();
        spinner.Show();
        lobby.Play(0.5);
        lobby.Loop.Input.KeyDown(Key.Escape);
        lobby.Play(0.5);

        Assert.True(shown.IsCompletedSuccessfully);
        Assert.NotNull(lobby.Loop.Ui.Find(new Vector2(20, 20)));
        spinner.Hide();
        lobby.Play(0.5);
        Assert.Null(lobby.Loop.Ui.Find(new Vector2(20, 20)));
    }
}
