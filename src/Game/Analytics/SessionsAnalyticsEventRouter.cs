/*
 * Sets the user property lt_sessions, through Report, whenever the provider announces a changed
 * session number.
 */
using Brightloom.Framework.Analytics;
using Brightloom.Framework.FirstSession;

namespace Brightloom.Vantra.Analytics;

[AnalyticsEventRouter]
public sealed class SessionsAnalyticsEventRouter : BaseAnalyticsEventRouter
{
    public SessionsAnalyticsEventRouter(ISessionNumberProvider sessions) =>
        sessions.SessionNumberChanged += number => Report(() => Analytics.SetUserProperty("lt_sessions", number));
}
