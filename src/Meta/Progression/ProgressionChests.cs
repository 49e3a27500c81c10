using Brightloom.Vantra.Battle.Rules.Episodes;
using Brightloom.Vantra.Battle.Stage;

namespace Brightloom.Vantra.Meta.Progression;

/// <summary>
/// Chests beside the story, three for each episode: for holding out until its first boss and until a middle one, and for
/// winning it. The player opens them one by one, in their order.
/// </summary>
public interface IProgressionChests
{
    /// <summary>Reached and not opened yet; 0 or less for none.</summary>
    int AmountOfChestsToClaim { get; }

    bool HasChestsToClaim => AmountOfChestsToClaim > 0;

    /// <summary>The next one to open, reached or not; null after the last.</summary>
    ProgressionChest? FirstUnclaimedChest { get; }

    /// <summary>By its place in the whole row, from 0; null where there is none.</summary>
    ProgressionChest? this[int index] { get; }

    /// <summary>Gives what is in the next chest. False while it isn't reached.</summary>
    bool TryToClaim();
}

public interface IProgressionChestsEventsEmitter
{
    event Action? ProgressionChestClaimed;
}

/// <param name="Index">Its place in the whole row, from 0.</param>
/// <param name="MinutesLast">How long the player must hold out in its episode; for the last one of the episode, when its last boss comes.</param>
public sealed record ProgressionChest(int Index, int MinutesLast, IReadOnlyList<Reward> Rewards)
{
    public const int PerStage = 3;

    /// <summary>The number of its episode.</summary>
    public int Stage => (Index / PerStage) + 1;

    /// <summary>Its place among those of its episode, from 0.</summary>
    public int Place => Index % PerStage;

    /// <summary>It is there for who wins the episode.</summary>
    public bool IsStageCompletionChest => Place == PerStage - 1;

    public override string ToString() => $"Index: {Index}, Stage: {Stage}";
}

/// <inheritdoc cref="IProgressionChests"/>
[Saveable(typeof(IProgressionChests), typeof(IProgressionChestsEventsEmitter))]
internal sealed class ProgressionChestsHandler(
    ICurrentEpisodeProvider episodes,
    IBestStageTimeProvider best,
    IStagesProgressionConfig story,
    IProgressionChestsRewardsConfig contents,
    ChestEpisodeTime times,
    IRewarder rewarder) : Saveable<ProgressionChestsSaveData>, IProgressionChests, IProgressionChestsEventsEmitter
{
    private int currentChest;

    public event Action? ProgressionChestClaimed;

    public int AmountOfChestsToClaim => FirstUnclaimedChest is null ? 0 : LastReached - currentChest + 1;

    public ProgressionChest? FirstUnclaimedChest => this[currentChest];

    /// <summary>-1 before the first.</summary>
    private int LastReached
    {
        get
        {
            IEpisodeInfo last = episodes.LastOpenedEpisode;
            int won = ((last.Number - 1) * ProgressionChest.PerStage) - 1;
            return last.IsComingSoon ? won : won + Enumerable.Range(0, 2).Count(place => best.CurrentStageBestTime.TotalMinutes >= times.GetMinutesToBoss(last.Number, place));
        }
    }

    /// <summary>The episode that is still to come has some as well, to look forward to.</summary>
    public ProgressionChest? this[int index] => index < 0 || index >= (story.TotalStages + 1) * ProgressionChest.PerStage
        ? null
        : new ProgressionChest(
            index, times.GetMinutesToBoss((index / ProgressionChest.PerStage) + 1, index % ProgressionChest.PerStage), contents.GetRewardsFor(index));

    public bool TryToClaim()
    {
        if (AmountOfChestsToClaim < 1)
        {
            return false;
        }

        ProgressionChest chest = this[currentChest]!;

        // In the same frame as the grant, so that one save has both or neither.
        currentChest++;
        ScheduleSave();
        rewarder.GiveRewards(
            chest.Rewards,
            RewardGivingOptions.FullScreen,
            new RewardsMetadata { Source = "episode_chest", SubSource = $"{chest.Stage}_{chest.Place + 1}" });
        ProgressionChestClaimed.Raise();
        return true;
    }

    protected override ProgressionChestsSaveData Serialize() => new() { CurrentChest = currentChest };

    protected override void Deserialize(ProgressionChestsSaveData save, DateTime lastSaveTime) => currentChest = save.CurrentChest;
}

public sealed class ProgressionChestsSaveData : SaveComponent
{
    public override string Name => "Progression.Chests";

    /// <summary>The first that isn't opened yet.</summary>
    public int CurrentChest { get; set => field = Math.Max(0, value); }
}

/// <summary>Knows from the tables of the episodes how long the player must hold out for a chest: until a boss comes.</summary>
internal sealed class ChestEpisodeTime(
    IStagesProgressionConfig story, IMultiConfig<IStageCompoundConfig> tables, IEpisodeVariantProvider variants)
{
    /// <summary>Where no boss says it.</summary>
    private static readonly int[] Usual = [5, 10, 15];

    /// <param name="place">Of the chest, from 0.</param>
    public int GetMinutesToBoss(int stage, int place)
    {
        float[] bosses = FindBosses(stage);
        return bosses.Length == 0
            ? Usual[place]
            : (int)(place switch
            {
                0 => bosses[0],
                1 => bosses[bosses.Length / 2],
                _ => bosses[^1],
            } / 60);
    }

    private float[] FindBosses(int stage)
    {
        IEpisodeInfo episode = story.GetStageByNumber(stage);
        return episode.IsComingSoon || tables.GetByIdAndVariant(episode.Id, variants.GetVariantFor(episode.Id)) is not { } table
            ? []
            : [.. table.StageConfig.Values.Where(wave => wave.IsBoss).Select(wave => wave.Start).Order()];
    }
}

/// <summary>What is in each chest: the first row belongs to the first one.</summary>
[Config("chapter_chests", typeof(ProgressionChestsRewardsConfig))]
public interface IProgressionChestsRewardsConfig
{
    /// <summary>Nothing for a chest that the table leaves out.</summary>
    IReadOnlyList<Reward> GetRewardsFor(int index);
}

/// <inheritdoc cref="IProgressionChestsRewardsConfig"/>
public sealed class ProgressionChestsRewardsConfig(IRewardConfigFactory rewardConfigs)
    : CsvConfigFile<ProgressionChestsRewardsConfig.Record>, IProgressionChestsRewardsConfig
{
    private readonly List<IReadOnlyList<Reward>> rewards = [];

    public IReadOnlyList<Reward> GetRewardsFor(int index) => rewards.ElementAtOrDefault(index) ?? [];

    protected override void ProcessInternal(Record record) =>
        rewards.Add([.. rewardConfigs.GetFromArgsList(record.Rewards).Select(config => config.CreateReward())]);

    public sealed class Record : ICsvRecord
    {
        /// <summary>For whoever reads the table.</summary>
        public string ChestId { get; set; } = "";

        /// <summary>Three cells for each: its kind, which one, and how many.</summary>
        public List<string> Rewards { get; set; } = [];
    }
}
