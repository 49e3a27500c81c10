/*
 * Drives the screen fade by playing a test lobby forward a few tenths of a second at a time. The
 * tests hold the tasks that Show and Hide return, or execute the two commands, and compare them
 * with what the UI finds at one point of the screen. The lobby is made on first use, so all steps
 * of a test act on the same one.
 */
using Brightloom.Engine.Ui;
using Brightloom.Vantra.Flow;
using Keystave.Commands;

namespace Brightloom.Vantra.Tests.Flow;

public sealed class ScreenFadeTests
{
    private TestLobby Lobby => field ??= new();

    private bool IsCovered => Lobby.Loop.Ui.Find(new(540, 960)) is not null;

    [Fact]
    public void The_cover_stays_over_a_change_of_scenes_until_it_is_hidden()
    {
        IScreenFade fade = Lobby.Resolve<IScreenFade>();
        Assert.True(fade.Hide().IsCompleted);
        Assert.False(IsCovered);

        Task shown = fade.Show();
        Lobby.Play(0.2);
        Assert.False(shown.IsCompleted);
        Assert.True(IsCovered);
        Lobby.Play(0.2);
        Assert.True(shown.IsCompleted);

        // The cover must not belong to the scene it hides, so that scene goes while the cover is
        // up.
        Lobby.Loop.Scenes.Unload(Lobby.Scene);
        Lobby.Play(0.2);
        Assert.True(IsCovered);

        Task hidden = fade.Hide();
        Lobby.Play(0.4);
        Assert.True(hidden.IsCompleted);
        Assert.False(IsCovered);
        // The second showing must not leave another canvas behind, or Assert.Single fails.
        fade.Show();
        Lobby.Play(0.4);
        Assert.Single(Lobby.Loop.Scenes.Survivors.FindBelow<Canvas>());
    }

    [Fact]
    public void A_cover_called_back_on_its_way_out_stays()
    {
        IScreenFade fade = Lobby.Resolve<IScreenFade>();
        fade.Show();
        Lobby.Play(0.4);

        fade.Hide();
        Lobby.Play(0.1);
        fade.Show();
        // Half a second would be enough for the abandoned hiding to finish, so it would uncover
        // the screen here if it still ran.
        Lobby.Play(0.5);

        Assert.True(IsCovered);
        Assert.Equal(1, Lobby.Loop.Scenes.Survivors.FindBelow<Canvas>()[0].Opacity);
    }

    [Fact]
    public void Covering_is_waited_for_and_uncovering_is_not()
    {
        bool isCovered = false;
        bool isGoingOn = false;
        IExecutor executor = Lobby.Resolve<IExecutor>();

        executor.Execute<ShowScreenFadeCommand>().AndThen(() => isCovered = true);
        Assert.False(isCovered);
        Lobby.Play(0.4);
        Assert.True(isCovered);

        executor.Execute<HideScreenFadeCommand>().AndThen(() => isGoingOn = true);
        Assert.True(isGoingOn);
    }
}
