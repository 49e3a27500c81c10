namespace Keystave.Features;

/// <summary>Leaves every feature as it is by default, for the whole run.</summary>
internal sealed class FeatureSuspender : IFeatureSuspender
{
    public void ProcessSuspendedFeatures(IReadOnlyList<AppFeature> features)
    {
    }

    public void SetFeatureSuspendedTo(AppFeature feature, bool value)
    {
    }
}
