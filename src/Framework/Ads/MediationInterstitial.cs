/*
 * Keeps one interstitial loading ahead and shows it on request. ShowAd starts Show, which waits
 * for the shared loading task, shows the advert, raises the events and then requests the next one.
 */
using Brightloom.Engine.Tasks;
using Keystave;

namespace Brightloom.Framework.Ads;

/// <inheritdoc cref="IInterstitialModule"/>
public sealed class MediationInterstitial(IAdvertisementProvider provider, IFeatureSet features, Waits waits) : IInterstitialModule
{
    /// <summary>Seconds until it tries again, after the first failure, the second and all others.</summary>
    private static readonly float[] Delays = [5, 15, 45];

    private Task loading = Task.CompletedTask;
    private bool isAskedFor;

    public event Action? InterstitialDismiss;

    public event Action? InterstitialClick;

    public AdType Type => AdType.Interstitial;

    public bool IsAvailable => provider.IsLoaded;

    public void RequestAd()
    {
        // A load still running, its retry pauses included, is kept, so two loads never overlap.
        if (loading.IsCompleted)
        {
            loading = Load();
        }
    }

    public void ShowAd()
    {
        if (!isAskedFor && features.GetFeature<AdvertisingFeature>() is not { IsSuspended: true })
        {
            Show().Forget();
        }
    }

    private async Task Load()
    {
        for (int failsCount = 0; !await provider.Load(); failsCount++)
        {
            // The index stops at the last entry: failures 1, 2, 3 and 4 wait 5, 15, 45 and 45
            // seconds.
            await waits.UnscaledSeconds(Delays[Math.Min(failsCount, Delays.Length - 1)]);
        }
    }

    private async Task Show()
    {
        isAskedFor = true;
        try
        {
            RequestAd();
            await loading;
            if (await provider.Show(AdType.Interstitial) is not null)
            {
                InterstitialClick.Raise();
            }

            // Raised after a null result too, so the game goes on when nothing was shown.
            InterstitialDismiss.Raise();
        }
        finally
        {
            isAskedFor = false;
            RequestAd();
        }
    }
}
