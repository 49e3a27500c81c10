/*
 * Serves the town's own posters through the ad provider interface and registers the ad services.
 * Load waits a moment and then checks the connection, while Show opens a PosterWindow and turns
 * its outcome into ad data or null. The two share IsLoaded: a successful load sets it, and a show
 * clears it so that another load can begin.
 */
using Brightloom.Engine.Tasks;
using Brightloom.Framework.Ads;
using Brightloom.Framework.Connectivity.Internet;

namespace Brightloom.Vantra.Posters;

/// <summary>
/// The town's own adverts. Like those of others they come over the network and take their time, and whoever leaves early
/// has watched nothing.
/// </summary>
internal sealed class PosterProvider(IWindowBuilder windows, IInternetChecker internet, Waits waits) : IAdvertisementProvider
{
    private const float SecondsToLoad = 1;
    private Task<bool> loading = Task.FromResult(false);
    private int next;

    public bool IsLoaded { get; private set; }

    public Task<bool> Load()
    {
        // A load that is still running, or has succeeded and not been shown yet, is shared between
        // callers. After a failed load or a show the next call starts a new one.
        if (loading.IsCompleted && !IsLoaded)
        {
            loading = LoadNext();
        }

        return loading;
    }

    public async Task<AdNetworkData?> Show(AdType type)
    {
        IsLoaded = false;
        // Goes through the book in order and starts over: with 3 posters the indices run 0, 1, 2,
        // 0.
        Poster poster = PosterBook.All[next++ % PosterBook.All.Length];
        return await windows.Open(new PosterWindow.Options(poster, HasReward: type == AdType.RewardedVideo)).WatchedToEnd ? new AdNetworkData("town", poster.Id, Revenue: 0) : null;
    }

    private async Task<bool> LoadNext()
    {
        await waits.UnscaledSeconds(SecondsToLoad);
        return IsLoaded = internet.CheckInternet(showNoInternetWindow: false);
    }
}

[Install]
internal sealed class PostersInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<IAdvertisementProvider>().ImplementedBy<PosterProvider>().AsSingleton();
        services.Add<IAdvertiser, IAdsEventEmitter, IAdsModule>().ImplementedBy<Advertiser>().AsSingleton();
        services.Add<IInterstitialModule, IAdsModule>().ImplementedBy<MediationInterstitial>().AsSingleton();
        services.Add<IAdsModule>().ImplementedBy<PosterBanner>().AsSingleton();
    }
}
