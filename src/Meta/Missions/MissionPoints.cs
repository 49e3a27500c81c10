/*
 * Carries mission points from a reward to the counter of their kind. A MissionPointsReward goes to
 * MissionPointsRewardProcessor, which picks the provider of the same MissionType and calls Add on
 * its holder. The holder saves and raises ValueChanged, to which MissionsProvider listens; the
 * chest handler reads Current whenever its chests are looked at and keeps no copy. The remaining
 * types turn the reward into a config and back, describe it for display and tell which bar it
 * belongs to.
 */
using Brightloom.Vantra.Meta.Rewards.Presentation;

namespace Brightloom.Vantra.Meta.Missions;

/// <summary>What the missions of one kind have paid so far. Enough of it opens the <see cref="IMissionChestHandler"/>'s chests.</summary>
public interface IMissionPointsHolder
{
    event Action? ValueChanged;

    int Current { get; }

    /// <summary>For the reward; all others give a <see cref="MissionPointsReward"/>.</summary>
    void Add(int points);

    /// <summary>The next day or week begins.</summary>
    void Reset();
}

/// <inheritdoc cref="IMissionPointsHolder"/>
public abstract class MissionsPointsHolder<TSave> : Saveable<TSave>, IMissionPointsHolder
    where TSave : MissionPointsSaveData, new()
{
    public event Action? ValueChanged;

    public int Current { get; private set; }

    public void Add(int points) => Set(Current + points);

    public void Reset() => Set(0);

    protected override TSave Serialize() => new() { Value = Current };

    /// <summary>
    /// Sets the value without Set, so loading neither schedules a save nor raises ValueChanged.
    /// </summary>
    protected override void Deserialize(TSave save, DateTime lastSaveTime) => Current = save.Value;

    /// <summary>
    /// Saves and raises the event even if the value stays the same, as when Reset finds it at 0.
    /// The new value is in place before listeners read Current.
    /// </summary>
    private void Set(int value)
    {
        Current = value;
        ScheduleSave();
        ValueChanged.Raise();
    }
}

public abstract class MissionPointsSaveData : SaveComponent
{
    public int Value { get; set; }
}

/// <summary>Points for the missions of one kind.</summary>
public sealed record MissionPointsReward(MissionType Type, int Amount) : Reward
{
    protected internal override RewardSound Sound => RewardSound.Pair("mission_reward");

    public override RewardConfig CreateConfig() => new MissionPointsRewardConfig { MissionType = Type, Amount = Amount };
}

[RewardConfig("MissionPoints")]
public sealed class MissionPointsRewardConfig : RewardConfig
{
    /// <summary>
    /// Leaves the properties to be set one by one, as CreateConfig does; the other constructor
    /// parses a row, where "Weekly" and 20 give 20 weekly points and an unknown type name throws.
    /// </summary>
    public MissionPointsRewardConfig()
    {
    }

    /// <param name="subtype">A <see cref="Missions.MissionType"/>.</param>
    [CsvConfigConstructor]
    public MissionPointsRewardConfig(string subtype, int amount) => (MissionType, Amount) = (Enum.Parse<MissionType>(subtype), amount);

    public MissionType MissionType { get; set; }

    public int Amount { get; set; }

    public override Reward CreateReward() => new MissionPointsReward(MissionType, Amount);
}

[Install]
internal sealed class MissionPointsRewardProcessor(IReadOnlyList<IMissionsProvider> missions) : TypedRewardProcessor<MissionPointsReward>
{
    /// <summary>
    /// First throws if no provider has the reward's type, so each type that is paid out needs one.
    /// </summary>
    protected override void ProcessInternal(MissionPointsReward reward, RewardGivingType givingType) =>
        missions.First(provider => provider.Type == reward.Type).Points.Add(reward.Amount);
}

[Install]
internal sealed class MissionPointsRewardInfoProvider : TypedRewardInfoProvider<MissionPointsReward>
{
    protected override RewardInfo GetViewModelForInternal(MissionPointsReward reward) => new("name_mission_points", "desc_mission_points");
}

[Install]
internal sealed class MissionPointsRewardViewModelProvider : TypedRewardViewModelProvider<MissionPointsReward, RewardViewModel>
{
    public const string Icon = "Ui/mission-points";

    protected override RewardViewModel GetViewModelForInternal(MissionPointsReward reward) => new()
    {
        Icon = Icon,
        Description = $"x{reward.Amount}",
        ParticleAmount = 10,
    };
}

/// <summary>On the bar that counts the points of one kind.</summary>
public sealed class MissionPointsRewardGoal(MissionType type) : TypedRewardGoal<MissionPointsReward>
{
    protected override bool IsGoalForInternal(MissionPointsReward reward) => reward.Type == type;
}
