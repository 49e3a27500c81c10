/*
 * Sets the lvl_main user property for each level reached; an addition that brings several levels
 * reports them one by one, before they are shown.
 */
using Brightloom.Framework.Analytics;

namespace Brightloom.Vantra.Meta.Experience;

[AnalyticsEventRouter]
public sealed class PlayerExperienceAnalyticsRouter : BaseAnalyticsEventRouter
{
    public PlayerExperienceAnalyticsRouter(IPlayerLevelEventsEmitter player) =>
        player.LevelUp += level => Report(() => Analytics.SetUserProperty("lvl_main", level));
}
