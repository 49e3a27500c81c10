using Keystave.Features;

namespace Keystave.Saves;

/// <summary>While it is suspended nothing is written.</summary>
[AppFeature]
public sealed class SavesFeature : AppFeature
{
    public override string Id => "feature.saves";

    public override bool SupportsSuspension => true;
}
