using Brightloom.Vantra.Battle.Rules.Run;

namespace Brightloom.Vantra.Tools;

/// <summary>A developer's switch for a <see cref="CoreFeature"/>. This device remembers how it stands.</summary>
internal sealed class CoreFeatureToggle : NamedRow
{
    public CoreFeatureToggle(CoreFeatures features, CoreFeature feature, string name)
        : base(name)
    {
        Attach(new Switch(features.IsActive(feature), value =>
        {
            Log.Info($"switching {feature.Id} to {value}");
            features.Switch(feature, value);
        }));
    }
}
