using Keystave.Modules;

namespace Keystave.Features;

/// <inheritdoc cref="IFeatureSet"/>
internal sealed class FeatureSet(IFeatureSuspender suspender) : IFeatureSet, IInitializable
{
    private readonly List<AppFeature> features = [];

    public Priority InitializationPriority => Priority.Highest;

    public IReadOnlyList<AppFeature> AllFeatures => features;

    public void Initialize()
    {
        if (features.Count == 0)
        {
            features.AddRange(Types.AnnotatedWith<AppFeatureAttribute>().TypesOnly().CreateInstances<AppFeature>());
            suspender.ProcessSuspendedFeatures(features);
        }
    }

    public AppFeature? GetFeatureById(string id)
    {
        Initialize();
        return features.Find(feature => feature.Id == id);
    }

    public T? GetFeature<T>()
        where T : class
    {
        Initialize();
        return features.OfType<T>().FirstOrDefault();
    }
}
