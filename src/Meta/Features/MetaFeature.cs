namespace Brightloom.Vantra.Meta.Features;

/// <summary>Base of all features: any of them can be switched off in the configuration, whatever the player has reached.</summary>
public abstract class MetaFeature : IMetaFeature
{
    public abstract string Id { get; }

    public bool IsUnlocked => FeaturesConfig.IsEnabled(Id) && IsUnlockedInternal;

    /// <summary>The feature's own rule, evaluated anew at each question.</summary>
    protected abstract bool IsUnlockedInternal { get; }

    [Inject]
    protected IMetaFeaturesConfig FeaturesConfig { get; private set; } = null!;
}
