namespace Brightloom.Vantra.Meta.Features;

/// <summary>Base of the features that open once the player has tried an episode a few times, or got past it.</summary>
public abstract class MetaFeatureByEpisodeWithAttempt : MetaFeature, IEpisodeDependentFeature
{
    public abstract int UnlockInEpisode { get; }

    /// <summary>How many runs of that episode must have begun.</summary>
    protected abstract int AttemptInEpisode { get; }

    protected override bool IsUnlockedInternal
    {
        get
        {
            int reached = CurrentEpisodeProvider.LastOpenedEpisode.Number;
            return reached > UnlockInEpisode
                || (reached == UnlockInEpisode && ProgressionStatisticsHolder.GetTriesPerLevel(reached) >= AttemptInEpisode);
        }
    }

    [Inject]
    protected ICurrentEpisodeProvider CurrentEpisodeProvider { get; private set; } = null!;

    [Inject]
    protected IProgressionStatisticsHolder ProgressionStatisticsHolder { get; private set; } = null!;
}
