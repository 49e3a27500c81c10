namespace Brightloom.Vantra.Meta.Features;

/// <summary>All features of the lobby. Who wants to know about one of them asks <see cref="IMetaFeatureSet"/>.</summary>
public interface IMetaFeatureRegistry
{
    void Register(IMetaFeature feature);

    IEnumerable<T> GetAll<T>()
        where T : IMetaFeature;
}
