namespace Brightloom.Vantra.Meta.Missions;

/// <summary>A goal for a while: it pays points, which open chests.</summary>
public sealed class Mission(MissionConfig config, MissionType type) : Quest(config)
{
    private bool isClaimed;

    /// <summary>With its target: a goal that was changed begins anew.</summary>
    public override string Id => $"{config.Id}_{config.Target}";

    /// <summary>Of the seven; 0 for missions of other kinds.</summary>
    public int Day => type == MissionType.SevenDays ? config.Day : 0;

    public override int TargetValue => config.Target;

    public override bool HasNotClaimedReward => IsCompleted && !isClaimed;

    public override bool IsClaimedAllRewards => isClaimed;

    public override IReadOnlyList<Reward> Rewards { get; } = config.ClaimReward is { } more
        ? [new MissionPointsReward(type, config.Reward), more.CreateReward()]
        : [new MissionPointsReward(type, config.Reward)];

    /// <summary>Once it is reached, it stays so.</summary>
    public override void Add(int amount) => Measure((int)Math.Min((long)CurrentValue + amount, int.MaxValue));

    public override void Measure(int value)
    {
        if (!IsCompleted && CurrentValue != value)
        {
            CurrentValue = value;
            OnMoved(hasEarned: IsCompleted);
        }
    }

    internal void Restore(MissionState state)
    {
        CurrentValue = state.Progress;
        isClaimed = state.IsClaimed;
        LastTrackedDay = state.LastTrackedDay;
    }

    internal MissionState GetState() =>
        new() { Id = Id, Progress = CurrentValue, IsClaimed = isClaimed, Day = Day, LastTrackedDay = LastTrackedDay };

    internal override void Claim() => isClaimed = true;
}

public enum MissionType
{
    Daily = 0,
    Weekly = 1,
    SevenDays = 2,
}

/// <summary>A mission in its table.</summary>
public sealed class MissionConfig : QuestConfig
{
    public int Target { get; set; } = 1;

    /// <summary>In points.</summary>
    public int Reward { get; set; }

    /// <summary>On top of the points.</summary>
    public RewardConfig? ClaimReward { get; set; }

    /// <summary>Of the first seven: on which it opens.</summary>
    public int Day { get; set; }
}

/// <summary>How far a mission is, in the save.</summary>
public sealed class MissionState
{
    public string Id { get; set; } = "";

    public int Progress { get; set; }

    public bool IsClaimed { get; set; }

    public int Day { get; set; }

    /// <summary>For missions that count days.</summary>
    public int LastTrackedDay { get; set; }
}
