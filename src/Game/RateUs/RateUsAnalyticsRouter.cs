/*
 * Turns each completed rating request into one analytics event, with the count of requests so far
 * and the answer as a zero-or-one flag.
 */
using Brightloom.Framework.Analytics;
using Brightloom.Framework.Analytics.Events;

namespace Brightloom.Vantra.RateUs;

[AnalyticsEventRouter]
public sealed class RateUsAnalyticsRouter : BaseAnalyticsEventRouter
{
    /// <summary>
    /// Creating the router is enough to start reporting, as the subscription is made here.
    /// </summary>
    public RateUsAnalyticsRouter(IRateUsEventsEmitter rateUs) => rateUs.RateUsCompleted += result => Report(() =>
        Analytics.TrackGameEvent("rate_us_confirm", new Dictionary<string, object?>
        {
            ["cumul_shows"] = result.CumulativeShows,
            ["status"] = result.Status.ToZeroOneFlag(),
        }));
}
