namespace Keystave.Features;

/// <summary>Decides which features are suspended in this run.</summary>
public interface IFeatureSuspender
{
    void ProcessSuspendedFeatures(IReadOnlyList<AppFeature> features);

    void SetFeatureSuspendedTo(AppFeature feature, bool value);
}
