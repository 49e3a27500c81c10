namespace Brightloom.Vantra.Meta.Features;

/// <summary>Answers whether the player may use a feature of the lobby. One that nobody knows is unlocked.</summary>
public interface IMetaFeatureSet
{
    bool IsUnlocked<T>()
        where T : IMetaFeature;

    bool IsUnlocked(string id);
}
