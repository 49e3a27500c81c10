/*
 * Checks when an interstitial is loaded and shown, with the test class itself acting as the advert
 * provider. Create passes the class to a MediationInterstitial, whose requests arrive in Load and
 * Show; loads keeps the time of each attempt and told the order of what the player saw. Time
 * passes while the game is played.
 */
using Brightloom.Engine.Tasks;
using Brightloom.Framework.Ads;
using Keystave;

namespace Brightloom.Framework.Tests.Ads;

public sealed class InterstitialTests : IAdvertisementProvider
{
    private readonly TestGame game = new();
    private readonly List<int> loads = [];
    private readonly List<string> told = [];
    private int failures;

    public bool IsLoaded { get; private set; }

    /// <summary>
    /// Rounded to whole seconds, so that the gaps between attempts can be compared as exact
    /// numbers.
    /// </summary>
    private int Now => (int)Math.Round(game.Loop.Clock.UnscaledNow);

    [Fact]
    public void It_is_shown_once_when_it_is_there_and_a_service_that_fails_is_asked_less_and_less_often()
    {
        MediationInterstitial advert = Create();
        failures = 5;
        advert.ShowAd();
        advert.ShowAd();
        game.Play(120);

        // Attempts at 0, 5, 20, 65 and 110 seconds give these gaps; the next is due at 155, after
        // the 120 played so far.
        Assert.Equal([5, 15, 45, 45], loads.Zip(loads.Skip(1), (before, next) => next - before).Take(4));
        Assert.Empty(told);

        game.Play(60);
        Assert.Equal(["shown", "worth it", "dismissed"], told);

        // The next one is there already.
        advert.ShowAd();
        Assert.Equal(6, told.Count);
    }

    [Fact]
    public void Without_adverts_there_are_none()
    {
        game.Resolve<IFeatureSet>().GetFeature<AdvertisingFeature>()!.SetSuspendedTo(true);
        Create().ShowAd();
        game.Play(1);
        // No failures are set here, so a load would have succeeded: the suspended feature alone
        // keeps the advert away.
        Assert.Empty(told);
    }

    Task<bool> IAdvertisementProvider.Load()
    {
        loads.Add(Now);
        // Starting from 5 the counter reaches 0 at the fifth load, still a failure, and -1 at the
        // sixth, which succeeds.
        return Task.FromResult(IsLoaded = --failures < 0);
    }

    Task<AdNetworkData?> IAdvertisementProvider.Show(AdType type)
    {
        told.Add("shown");
        return Task.FromResult<AdNetworkData?>(new AdNetworkData("test", "", 0));
    }

    private MediationInterstitial Create()
    {
        var advert = new MediationInterstitial(this, game.Resolve<IFeatureSet>(), game.Resolve<Waits>());
        advert.InterstitialClick += () => told.Add("worth it");
        advert.InterstitialDismiss += () => told.Add("dismissed");
        return advert;
    }
}
