using Brightloom.Vantra.Battle.Rules.Run;

namespace Brightloom.Vantra.Tools;

/// <summary>A developer's switch for a <see cref="CoreFeature"/>. This device remembers how it stands.</summary>
public sealed class CoreFeatureToggle : Row
{
    public CoreFeatureToggle(CoreFeatures features, CoreFeature feature, string name)
        : base(16)
    {
        Width = Length.Fill;
        Attach(new Label(name, TextRoles.Name) { Width = Length.Fill, Align = At.Left });
        Attach(new Switch(features.IsActive(feature), value =>
        {
            Log.Info($"switching {feature.Id} to {value}");
            features.Switch(feature, value);
        }));
    }
}
