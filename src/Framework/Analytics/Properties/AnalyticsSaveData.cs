/*
 * Carries AnalyticsDataProvider's own property list to the save, without copying it.
 */
using Keystave.Saves;

namespace Brightloom.Framework.Analytics.Properties;

public sealed class AnalyticsSaveData : SaveComponent
{
    public override string Name => "Analytics";

    public List<UserPropertyData> UserProperties { get; set; } = [];
}
