namespace Keystave.Features;

/// <summary>The application's features, by id or by class.</summary>
public interface IFeatureSet
{
    /// <summary>Empty until the launch or the first look-up.</summary>
    IReadOnlyList<AppFeature> AllFeatures { get; }

    AppFeature? GetFeatureById(string id);

    T? GetFeature<T>()
        where T : class;
}
