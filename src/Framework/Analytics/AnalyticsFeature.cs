using Keystave;

namespace Brightloom.Framework.Analytics;

/// <summary>While it is suspended no report reaches any tracker.</summary>
[AppFeature]
public sealed class AnalyticsFeature : AppFeature
{
    public override string Id => "feature.analytics";

    public override bool SupportsSuspension => true;
}
