/*
 * Sets lt_days at once and then again as each new day since the install begins, through a callback
 * that schedules its own successor. It adds c_date, the day of the first session, only while that
 * key is missing from the reported properties.
 */
using System.Globalization;
using Brightloom.Framework.Analytics;
using Brightloom.Framework.Analytics.Properties;
using Brightloom.Framework.FirstSession;
using Brightloom.Framework.Time;

namespace Brightloom.Vantra.Analytics;

/// <summary>Reports since when the player has the game, and each day for how long.</summary>
public sealed class SetupLifetimePropertiesCommand(
    IAnalytics analytics, IAnalyticsDataProvider reported, IFirstSessionInfoProvider firstSession, IScheduler scheduler) : ExecutableCommand
{
    private const string FirstDay = "c_date";

    protected override void ExecuteInternal()
    {
        ReportDays();
        if (reported.UserProperties.All(property => property.Key != FirstDay))
        {
            // The invariant culture keeps the Gregorian calendar whatever the device's settings.
            analytics.SetUserProperty(FirstDay, firstSession.GetFirstSessionTime().ToString("yyyy-MM-dd", CultureInfo.InvariantCulture));
        }
    }

    private void ReportDays()
    {
        analytics.SetUserProperty("lt_days", firstSession.GetDaysSinceInstall());
        scheduler.ScheduleIn(firstSession.GetTimeTillNextDaySinceInstall(), ReportDays);
    }
}
