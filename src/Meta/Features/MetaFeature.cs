using Brightloom.Vantra.Battle.Stage;

namespace Brightloom.Vantra.Meta.Features;

/// <summary>
/// Something in the lobby that the player finds closed at first. Derive from <see cref="MetaFeature"/> and mark the class with
/// <see cref="MetaFeatureAttribute"/>: without it the feature is open to everybody.
/// </summary>
public interface IMetaFeature
{
    /// <summary>Configurations and the views of the lobby name it by this.</summary>
    string Id { get; }

    bool IsUnlocked { get; }
}

/// <summary>On an <see cref="IMetaFeature"/>: it is created at the start and found in the <see cref="IMetaFeatureSet"/>.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class MetaFeatureAttribute : KeystaveAttribute;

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

/// <summary>A feature that opens when the player reaches an episode.</summary>
public interface IEpisodeDependentFeature : IMetaFeature
{
    int UnlockInEpisode { get; }
}

/// <summary>Base of the features that open together with an episode.</summary>
public abstract class MetaFeatureByEpisode : MetaFeature, IEpisodeDependentFeature
{
    public abstract int UnlockInEpisode { get; }

    protected override bool IsUnlockedInternal => CurrentEpisodeProvider.LastOpenedEpisode.Number >= UnlockInEpisode;

    [Inject]
    protected ICurrentEpisodeProvider CurrentEpisodeProvider { get; private set; } = null!;
}

/// <summary>Base of the features that open with an episode, or earlier for who has held out long enough in a night.</summary>
public abstract class MetaFeatureByEpisodeOrTime : MetaFeatureByEpisode
{
    protected override bool IsUnlockedInternal =>
        base.IsUnlockedInternal || Best.CurrentStageBestTime.TotalMinutes >= FeaturesConfig.ShopAndEquipTutorialUnlockMinute;

    [Inject]
    protected IBestStageTimeProvider Best { get; private set; } = null!;
}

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
