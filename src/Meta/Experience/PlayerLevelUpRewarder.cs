using Brightloom.Vantra.Meta.Rewards.Pending;

namespace Brightloom.Vantra.Meta.Experience;

/// <summary>Celebrates a new level of the player.</summary>
public interface IPlayerLevelUpRewarder
{
    /// <summary>The player has reached the level: from now on its rewards are theirs, even if the game ends before they see them.</summary>
    void RegisterRewardsFor(int level);

    /// <summary>Shows the level with its rewards and gives them. Over when the player has seen enough.</summary>
    Task GiveRewardsFor(int level);
}

/// <inheritdoc cref="IPlayerLevelUpRewarder"/>
internal sealed class PlayerLevelUpRewarder(IWindowBuilder windows, IPlayerLevelUpRewardsConfig config, IRewarder rewarder) : IPlayerLevelUpRewarder
{
    private readonly Dictionary<int, PendingRewardsPack> earned = [];

    public void RegisterRewardsFor(int level) =>
        earned[level] = rewarder.RegisterPendingRewards(config.GetRewardsFor(level), CreateMetadata());

    public async Task GiveRewardsFor(int level)
    {
        PendingRewardsPack rewards = earned[level];
        rewards.IsReserved = true;
        await windows.Open(new LevelUpWindow.Options(level, rewards.Rewards)).WaitForClosing();
        rewarder.GivePendingRewards(rewards, RewardGivingOptions.Animated, CreateMetadata());
    }

    private static RewardsMetadata CreateMetadata() => new() { Source = "player_lvlup" };
}

/// <summary>What the player gets for each new level.</summary>
[Config("levelup_rewards", typeof(PlayerLevelUpRewardsConfig))]
public interface IPlayerLevelUpRewardsConfig
{
    Reward[] GetRewardsFor(int level);
}

/// <inheritdoc cref="IPlayerLevelUpRewardsConfig"/>
public sealed class PlayerLevelUpRewardsConfig(IRewardConfigFactory rewardConfigs)
    : CsvConfigFile<PlayerLevelUpRewardsConfig.Record>, IPlayerLevelUpRewardsConfig
{
    private readonly Dictionary<int, Reward[]> rewards = [];

    public Reward[] GetRewardsFor(int level) => rewards.GetValueOrDefault(level, []);

    protected override void ProcessInternal(Record record) =>
        rewards[record.Level] = [.. rewardConfigs.GetFromArgsList(record.Rewards).Select(config => config.CreateReward())];

    public sealed class Record : ICsvRecord
    {
        public int Level { get; set; }

        /// <summary>Three cells for each: its kind, which one, and how many.</summary>
        public List<string> Rewards { get; set; } = [];
    }
}

[Install]
internal sealed class ExperienceInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<IPlayerLevelUpRewarder>().ImplementedBy<PlayerLevelUpRewarder>().AsSingleton();
}
