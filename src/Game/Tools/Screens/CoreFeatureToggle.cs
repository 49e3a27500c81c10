/*
 * Pairs a name with a switch that reads the feature's state once, on construction; each flip is
 * logged first and then passed on to the shared features.
 */
using Brightloom.Vantra.Battle.Rules.Run;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>A developer's switch for a <see cref="CoreFeature"/>.</summary>
public sealed class CoreFeatureToggle : Row
{
    public CoreFeatureToggle(CoreFeatures features, CoreFeature feature, string name)
        : base(16)
    {
        Attach(new Label(name, TextRoles.Note));
        Attach(new Switch(features.IsActive(feature), value =>
        {
            Log.Info($"switching {feature.Id} to {value}");
            features.Switch(feature, value);
        }));
    }
}
