using System.Globalization;
using Brightloom.Framework.Ads;
using Brightloom.Framework.Analytics;
using Brightloom.Vantra.Meta.Progression;

namespace Brightloom.Vantra.Analytics;

/// <summary>Reports each advert that was watched: where, why, and what it brought.</summary>
[AnalyticsEventRouter]
public sealed class AdAnalyticsRouter : BaseAnalyticsEventRouter
{
    private static readonly string AllDecimals = "0." + new string('#', 339);

    public AdAnalyticsRouter(IAdsEventEmitter ads, IAdsShowsCounter adsCounter) => ads.AdsWatched += watched => Report(() =>
    {
        var parameters = new Dictionary<string, object?>
        {
            ["screen_name"] = watched.Metadata?.ScreenName,
            ["reason"] = watched.Metadata?.Reason,
            ["ads_viewed"] = adsCounter.AdsShows,

            // Only networks that trade with adverts know more of them.
            ["ad_unit_identifier"] = null,
            ["ad_format"] = null,
            ["network_name"] = watched.Data.NetworkName,
            ["network_placement"] = null,
            ["placement"] = null,
            ["creative_identifier"] = watched.Data.CreativeIdentifier,
            ["revenue"] = watched.Data.Revenue,
            ["revenue_precision"] = null,
        };
        Analytics.TrackGameEvent("rewarded_video_view", parameters);

        // With all that others have added.
        Analytics.TrackGameEvent("attr_rewarded_video_view", new(parameters)
        {
            ["attr_revenue"] = watched.Data.Revenue.ToString(AllDecimals, CultureInfo.InvariantCulture),
            ["currency"] = "USD",
            ["attr_quantity"] = 1,
        });
    });
}

/// <summary>Adverts that help in a run, or to the next one, say in which episode; those that revive the hero also on which try.</summary>
[EventDataExtension]
public sealed class AdsWatchedAnalyticsEventDataExtensionProvider(
    ICurrentEpisodeNumberProvider episode, IProgressionStatisticsHolder statistics) : KeyAnalyticsEventDataExtensionProvider
{
    private bool isRevival;

    protected override string EventKey => "rewarded_video_view";

    public override Dictionary<string, object?> GetExtensionParams()
    {
        int number = episode.GetCurrentEpisodeNumber();
        var parameters = new Dictionary<string, object?> { ["epi_lvl"] = number };
        if (isRevival)
        {
            parameters["reason"] = $"{statistics.GetTriesPerLevel(number)}";
        }

        return parameters;
    }

    protected override bool CanProvideForInternal(IReadOnlyDictionary<string, object?> data)
    {
        isRevival = data.HasKeyWithValue("screen_name", "episode_revive") && data.HasKeyWithValue("reason", "revival_ad");
        return data.HasKeyWithValue("screen_name", "episode_revive") || data.HasKeyWithValue("screen_name", "energy_screen");
    }
}
