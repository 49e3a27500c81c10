using Brightloom.Engine.Tasks;
using Brightloom.Framework.Connectivity.Internet;
using Brightloom.Framework.Sound;
using Brightloom.Framework.UI;
using Keystave;
using Keystave.Commands;

namespace Brightloom.Framework.Ads;

/// <summary>Shows adverts to players who choose to watch one for a reward.</summary>
public interface IAdvertiser
{
    bool CanShowAd { get; }

    /// <summary>True when it was watched to its end.</summary>
    Task<bool> TryShowAd(AdMetadata? metadata);
}

public interface IAdsEventEmitter
{
    /// <summary>An advert was watched to its end; <see cref="IAdsShowsCounter"/> has counted it.</summary>
    event Action<AdWatch>? AdsWatched;
}

/// <summary>Where and why the player watches an advert.</summary>
public sealed record AdMetadata(string ScreenName, string? Reason = null);

public sealed record AdWatch(AdMetadata? Metadata, AdNetworkData Data);

/// <summary>What the service that has the adverts offers.</summary>
public interface IAdvertisementProvider
{
    /// <summary>An advert can be shown at once.</summary>
    bool IsLoaded { get; }

    /// <summary>Gets the next advert, or goes on getting it. False when there is none.</summary>
    Task<bool> Load();

    /// <summary>Null when the player left before its end, or when it couldn't be shown.</summary>
    Task<AdNetworkData?> Show(AdType type);
}

/// <summary>What the service tells of an advert that was shown.</summary>
/// <param name="Revenue">What it brought, in US dollars.</param>
public sealed record AdNetworkData(string NetworkName, string CreativeIdentifier, double Revenue);

/// <summary>For a game that has adverts: its module binds this together with their <see cref="IAdvertisementProvider"/>.</summary>
public sealed class Advertiser(
    IAdvertisementProvider provider, AdsShowCounter counter, IInternetChecker internet, ISoundMute sound, ISpinner spinner, IFeatureSet features)
    : IAdvertiser, IAdsEventEmitter, IAdsModule
{
    private bool isShowing;

    public event Action<AdWatch>? AdsWatched;

    public AdType Type => AdType.RewardedVideo;

    public bool IsAvailable => provider.IsLoaded;

    public bool CanShowAd =>
        internet.CheckInternet(showNoInternetWindow: false) && features.GetFeature<AdvertisingFeature>() is not { IsSuspended: true };

    public void RequestAd() => provider.Load().Forget();

    public void ShowAd() => TryShowAd(null).Forget();

    public async Task<bool> TryShowAd(AdMetadata? metadata)
    {
        if (!CanShowAd || isShowing)
        {
            return false;
        }

        isShowing = true;
        sound.Mute();
        spinner.Show().Forget();
        try
        {
            Log.Info("Starting ad");
            if ((provider.IsLoaded || await provider.Load()) && await provider.Show(Type) is { } data)
            {
                Log.Info("Ad watched");
                counter.Count(data);
                AdsWatched.Raise(new AdWatch(metadata, data));
                return true;
            }

            Log.Info("Ad canceled or failed");
            return false;
        }
        finally
        {
            spinner.Hide();
            sound.Unmute();
            isShowing = false;
            RequestAd();
        }
    }
}

/// <summary>Has the first advert loaded while the player does other things.</summary>
public sealed class InitializeAdsCommand(IAdvertisementProvider provider) : ExecutableCommand
{
    protected override void ExecuteInternal() => provider.Load().Forget();
}

/// <summary>While it is suspended no adverts can be shown.</summary>
[AppFeature]
public sealed class AdvertisingFeature : AppFeature
{
    public override string Id => "feature.advertising";

    public override bool SupportsSuspension => true;
}
