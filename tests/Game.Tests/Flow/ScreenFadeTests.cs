using Brightloom.Engine.Ui;
using Brightloom.Vantra.Flow;
using Keystave.Commands;

namespace Brightloom.Vantra.Tests.Flow;

public sealed class ScreenFadeTests
{
    private readonly TestLobby lobby = new();

    private bool IsCovered => lobby.Loop.Ui.Find(new(540, 960)) is not null;

    [Fact]
    public void The_cover_stays_over_a_change_of_scenes_until_it_is_hidden()
    {
        IScreenFade fade = lobby.Resolve<IScreenFade>();
        Assert.True(fade.Hide().IsCompleted);
        Assert.False(IsCovered);

        Task shown = fade.Show();
        lobby.Play(0.2);
        Assert.False(shown.IsCompleted);
        Assert.True(IsCovered);
        lobby.Play(0.2);
        Assert.True(shown.IsCompleted);

        lobby.Loop.Scenes.Unload(lobby.Scene);
        lobby.Play(0.2);
        Assert.True(IsCovered);

        Task hidden = fade.Hide();
        lobby.Play(0.4);
        Assert.True(hidden.IsCompleted);
        Assert.False(IsCovered);
        fade.Show();
        lobby.Play(0.4);
        Assert.Single(lobby.Loop.Scenes.Survivors.FindBelow<Canvas>());
    }

    [Fact]
    public void A_cover_called_back_on_its_way_out_stays()
    {
        IScreenFade fade = lobby.Resolve<IScreenFade>();
        fade.Show();
        lobby.Play(0.4);

        fade.Hide();
        lobby.Play(0.1);
        fade.Show();
        lobby.Play(0.5);

        Assert.True(IsCovered);
        Assert.Equal(1, lobby.Loop.Scenes.Survivors.FindBelow<Canvas>()[0].Opacity);
    }

    [Fact]
    public void Covering_is_waited_for_and_uncovering_is_not()
    {
        bool isCovered = false;
        bool isGoingOn = false;
        IExecutor executor = lobby.Resolve<IExecutor>();

        executor.Execute<ShowScreenFadeCommand>().AndThen(() => isCovered = true);
        Assert.False(isCovered);
        lobby.Play(0.4);
        Assert.True(isCovered);

        executor.Execute<HideScreenFadeCommand>().AndThen(() => isGoingOn = true);
        Assert.True(isGoingOn);
    }
}
