namespace Brightloom.Vantra.Meta.Features;

/// <summary>Base of the features that open together with an episode.</summary>
public abstract class MetaFeatureByEpisode : MetaFeature, IEpisodeDependentFeature
{
    public abstract int UnlockInEpisode { get; }

    protected override bool IsUnlockedInternal => CurrentEpisodeProvider.LastOpenedEpisode.Number >= UnlockInEpisode;

    [Inject]
    protected ICurrentEpisodeProvider CurrentEpisodeProvider { get; private set; } = null!;
}
