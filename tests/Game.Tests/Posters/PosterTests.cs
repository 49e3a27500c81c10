/*
 * Checks that a poster pays only when it is watched to its end, and that nothing opens when
 * adverts are unavailable. Open starts a game in the lobby with recorded sound and a network that
 * can be switched, and collects the AdsWatched events in watched. The tests then steer window,
 * focus, network or feature and compare the result of TryShowAd with what was recorded.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Input;
using Brightloom.Framework.Ads;
using Brightloom.Framework.Tests.Sound;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Posters;
using Keystave;

namespace Brightloom.Vantra.Tests.Posters;

public sealed class PosterTests
{
    private readonly RecordedSound sound = new();
    private readonly List<AdWatch> watched = [];
    /// <summary>
    /// The platform reads it through a lambda, so a test can cut the network while the game runs.
    /// </summary>
    private bool hasNetwork = true;

    [Theory]
    [InlineData("watches to the end", true)]
    [InlineData("leaves", false)]
    [InlineData("is led away", false)]
    public async Task Only_who_watches_a_poster_to_its_end_is_rewarded(string what, bool isRewarded)
    {
        using TestGame game = Open();
        Task<bool> show = game.Resolve<IAdvertiser>().TryShowAd(new AdMetadata("lobby_shop", "soft"));
        // Asked for while the first poster is up, so it must end with false whatever becomes of
        // the first.
        Task<bool> second = game.Resolve<IAdvertiser>().TryShowAd(null);
        game.Play(5);
        Assert.NotNull(game.Loop.Scenes.First<PosterWindow>());
        Assert.Equal("", sound.Heard);
        Assert.False(show.IsCompleted);

        switch (what)
        {
            case "leaves":
                game.Press(Key.Escape);
                break;
            case "is led away":
                game.Resolve<IWindowCloser>().CloseAllWindows();
                break;
            default:
                // Time without focus must not count: 20 seconds away leave the poster unfinished,
                // while the 5 seconds before and the 11 after are enough to end it.
                game.Loop.App.SetFocus(false);
                game.Play(20);
                Assert.False(show.IsCompleted);
                game.Loop.App.SetFocus(true);
                game.Play(10);
                break;
        }

        game.Play(1);
        Assert.True(show.IsCompleted);
        Assert.Equal((isRewarded, false), (await show, await second));
        Assert.Equal(isRewarded ? [new AdMetadata("lobby_shop", "soft")] : [], watched.Select(watch => watch.Metadata));
        Assert.Equal(isRewarded ? 1 : 0, game.Resolve<IAdsShowsCounter>().AdsShows);
        Assert.False(game.Resolve<ICurrentWindowsChecker>().IsAnyOpened());
        Assert.Contains("Music/lobby 100", sound.Heard);
    }

    [Theory]
    [InlineData("no network")]
    [InlineData("switched off")]
    public async Task Without_adverts_nothing_is_shown(string why)
    {
        using TestGame game = Open();
        hasNetwork = why != "no network";
        // Set in both cases, so that each has a single cause: without a network the feature itself
        // is not suspended.
        game.Resolve<IFeatureSet>().GetFeature<AdvertisingFeature>()!.SetSuspendedTo(why == "switched off");
        game.Play(2);

        Assert.False(game.Resolve<IAdvertiser>().CanShowAd);
        Assert.False(await game.Resolve<IAdvertiser>().TryShowAd(null));
        Assert.False(game.Resolve<ICurrentWindowsChecker>().IsAnyOpened());
    }

    private TestGame Open()
    {
        var game = new TestGame(Platform.Headless() with { Sound = sound, HasNetwork = () => hasNetwork });
        game.WaitForLobby();
        game.Play(2);
        game.Resolve<IAdsEventEmitter>().AdsWatched += watched.Add;
        return game;
    }
}
