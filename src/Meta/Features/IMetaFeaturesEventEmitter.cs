namespace Brightloom.Vantra.Meta.Features;

public interface IMetaFeaturesEventEmitter
{
    /// <summary>The feature with this id may have been locked or unlocked.</summary>
    event Action<string>? Refresh;
}
