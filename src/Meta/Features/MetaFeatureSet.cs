using Brightloom.Engine;

namespace Brightloom.Vantra.Meta.Features;

/// <inheritdoc cref="IMetaFeatureSet"/>
internal sealed class MetaFeatureSet : IMetaFeatureSet, IMetaFeatureRegistry
{
    private readonly List<IMetaFeature> features = [];

    public void Register(IMetaFeature feature) => features.Add(feature);

    public IEnumerable<T> GetAll<T>()
        where T : IMetaFeature => features.OfType<T>();

    public bool IsUnlocked<T>()
        where T : IMetaFeature => IsUnlocked(GetAll<T>().FirstOrDefault(), typeof(T).FullName!);

    public bool IsUnlocked(string id) => IsUnlocked(features.Find(feature => feature.Id == id), id);

    private static bool IsUnlocked(IMetaFeature? feature, string name)
    {
        if (feature is null)
        {
            Log.Info($"Unknown feature: {name}. Assume unlocked");
        }

        return feature?.IsUnlocked ?? true;
    }
}
