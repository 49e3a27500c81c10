using Keystave;

namespace Brightloom.Vantra.Tools.Screens.Battle;

/// <summary>Outside the game nothing is switched off.</summary>
internal sealed class NoFeatures : IFeatureSet
{
    public IReadOnlyList<AppFeature> AllFeatures => [];

    public AppFeature? GetFeatureById(string id) => null;

    public T? GetFeature<T>()
        where T : class => null;
}
