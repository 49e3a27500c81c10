using Brightloom.Framework.Analytics;
using Brightloom.Vantra.Meta.Equipment;
using Keystave.Commands;

namespace Brightloom.Vantra.Meta.Missions;

/// <summary>A goal for good, in stages. Each pays gems, and whatever is done beyond one counts for the next.</summary>
public class Achievement(AchievementConfig config) : Quest(config)
{
    private IReadOnlyList<Reward>? rewards;

    /// <summary>How many stages were claimed.</summary>
    public int CurrentStage { get; private set; }

    /// <summary>How many were reached.</summary>
    public virtual int CompletedStages => config.Targets.Count(target => target <= CurrentValue);

    public override int TargetValue => config.Targets[ShownStage];

    public override bool HasNotClaimedReward => IsCompleted && !IsClaimedAllRewards;

    public override bool IsClaimedAllRewards => CurrentStage >= config.Targets.Count;

    public override IReadOnlyList<Reward> Rewards =>
        rewards ??= [new CurrencyPackReward(new CurrencyPackSummary(CurrencyExt.Of<HardCurrency>(config.Rewards[ShownStage])))];

    /// <summary>After the last one was claimed it is still seen.</summary>
    protected int ShownStage => Math.Min(CurrentStage, config.Targets.Count - 1);

    public override void Add(int amount)
    {
        if (!IsClaimedAllRewards)
        {
            int before = CurrentValue;
            CurrentValue = (int)Math.Min((long)before + amount, int.MaxValue);
            OnMoved(hasEarned: config.Targets.Skip(CurrentStage).Any(target => before < target && target <= CurrentValue));
        }
    }

    /// <summary>What was reached once stays so.</summary>
    public override void Measure(int value)
    {
        if (value > CurrentValue)
        {
            Add(value - CurrentValue);
        }
    }

    internal virtual void Restore(AchievementState state)
    {
        CurrentValue = state.Value;
        CurrentStage = state.Rewards;
        LastTrackedDay = state.LastTrackedDay;
    }

    internal virtual AchievementState GetState() =>
        new() { Id = Id, Value = CurrentValue, Rewards = CurrentStage, LastTrackedDay = LastTrackedDay };

    internal override void Claim()
    {
        CurrentStage++;
        rewards = null;
    }
}

/// <summary>Asks for one item after the other, each of another grade. What came before its turn counts when that comes.</summary>
public sealed class GetEquipAchievement(AchievementConfig config) : Achievement(config)
{
    public const string Kind = "task_get_eqpt_Ach";
    private readonly HashSet<EquipmentGrade> obtained = [];

    /// <summary>The value is only that of the present stage.</summary>
    public override int CompletedStages => IsClaimedAllRewards ? CurrentStage : CurrentStage + CurrentValue;

    protected override string AdditionalParam => Grade.Name();

    private EquipmentGrade Grade => EquipmentExtensions.ParseGrade(Grades[Math.Min(ShownStage, Grades.Count - 1)]);

    private List<string> Grades => ((AchievementConfig)Config).Grades;

    private int Found => obtained.Contains(Grade) ? 1 : 0;

    public void Collect(EquipmentGrade grade)
    {
        obtained.Add(grade);
        Measure(Found);
    }

    internal override void Restore(AchievementState state)
    {
        base.Restore(state);
        obtained.UnionWith(state.AddedEquipment);

        // The saved value is that of another stage if all were claimed and there are more now.
        CurrentValue = Found;
    }

    internal override AchievementState GetState()
    {
        AchievementState state = base.GetState();
        state.AddedEquipment.AddRange(obtained);
        return state;
    }

    internal override void Claim()
    {
        base.Claim();
        if (!IsClaimedAllRewards)
        {
            CurrentValue = 0;
            Measure(Found);
        }
    }
}

/// <summary>How far an achievement is, in the save.</summary>
public sealed class AchievementState
{
    public string Id { get; set; } = "";

    public int Value { get; set; }

    /// <summary>How many were claimed.</summary>
    public int Rewards { get; set; }

    /// <summary>For those that count days.</summary>
    public int LastTrackedDay { get; set; }

    /// <summary>For those that collect grades.</summary>
    public List<EquipmentGrade> AddedEquipment { get; set => field = value ?? []; } = [];
}

/// <summary>An achievement in the table: for each stage its target and its gems.</summary>
public sealed class AchievementConfig : QuestConfig
{
    public List<int> Targets { get; set; } = [];

    public List<int> Rewards { get; set; } = [];

    /// <summary>For those that collect grades: that of each stage, as ids of items write it.</summary>
    public List<string> Grades { get; set; } = [];
}

[Config("achievements", typeof(AchievementsConfig))]
public interface IAchievementsConfig
{
    List<AchievementConfig> Achievements { get; }
}

public sealed class AchievementsConfig : ConfigFile, IAchievementsConfig
{
    public List<AchievementConfig> Achievements { get; set; } = [];
}

/// <summary>All achievements of the player.</summary>
public interface IAchievementsProvider : IQuestsProvider
{
    /// <summary>They begin where the save has them. Call it before anything is saved.</summary>
    void Refresh();
}

/// <inheritdoc cref="IAchievementsProvider"/>
[Saveable(typeof(IAchievementsProvider))]
internal sealed class AchievementsProvider(IAchievementsConfig config) : QuestsProvider<AchievementsSaveData>, IAchievementsProvider
{
    private AchievementsSaveData saved = new();

    public void Refresh()
    {
        saved = Serialize();
        Begin(config.Achievements.Select(Create));
    }

    protected override RewardsMetadata SourceOf(Quest quest) =>
        new() { Source = "achievements", SubSource = $"{quest.Id}_{((Achievement)quest).CurrentStage}" };

    protected override int OrderOfEqual(Quest quest) => quest.TargetValue;

    protected override AchievementsSaveData Serialize() => new()
    {
        Progress = Items.Count > 0 ? [.. Items.Cast<Achievement>().Select(achievement => achievement.GetState())] : saved.Progress,
        TotalCompleted = TotalCompleted,
    };

    protected override void Deserialize(AchievementsSaveData save, DateTime lastSaveTime)
    {
        saved = save;
        TotalCompleted = save.TotalCompleted;
    }

    private Achievement Create(AchievementConfig row)
    {
        Achievement achievement = row.Type == GetEquipAchievement.Kind ? new GetEquipAchievement(row) : new Achievement(row);
        if (saved.Progress.Find(state => state.Id == row.Id) is { } state)
        {
            achievement.Restore(state);
        }

        return achievement;
    }
}

public sealed class AchievementsSaveData : SaveComponent
{
    public override string Name => "AchievementsSaveData";

    public List<AchievementState> Progress { get; set => field = value ?? []; } = [];

    public int TotalCompleted { get; set; }
}

/// <summary>Brings the achievements up to date.</summary>
public sealed class RefreshAchievementsCommand(IAchievementsProvider achievements) : ExecutableCommand
{
    protected override void ExecuteInternal() => achievements.Refresh();
}

[AnalyticsEventRouter]
internal sealed class AchievementsAnalyticsRouter : BaseAnalyticsEventRouter
{
    public AchievementsAnalyticsRouter(IAchievementsProvider achievements) => achievements.Completed += achievement => Report(() =>
        Analytics.TrackGameEvent("achievement_stage_completed", new()
        {
            ["stage"] = ((Achievement)achievement).CompletedStages,
            ["name_id"] = achievement.Id,
            ["total_amt"] = achievements.TotalCompleted,
        }));
}
