using System.Globalization;
using Brightloom.Vantra.Meta.Experience.Views;

namespace Brightloom.Vantra.Meta.Experience;

/// <inheritdoc cref="IPlayerLevelUpRewarder"/>
internal sealed class PlayerLevelUpRewarder(IWindowBuilder windows, IPlayerLevelUpRewardsConfig config, IRewarder rewarder) : IPlayerLevelUpRewarder
{
    public void RegisterRewardsFor(int level) => rewarder.RegisterPendingRewards(config.GetRewardsFor(level), MetadataOf(level));

    public async Task GiveRewardsFor(int level)
    {
        Reward[] rewards = config.GetRewardsFor(level);
        await windows.Open(new LevelUpWindow.Options(level, rewards)).WaitForClosing();
        rewarder.GiveRewards(rewards, RewardGivingOptions.Animated, MetadataOf(level));
    }

    /// <summary>Names the level, or the equal rewards of two levels would be taken for the same.</summary>
    private static RewardsMetadata MetadataOf(int level) => new()
    {
        Source = "player_lvlup",
        SubSource = level.ToString(CultureInfo.InvariantCulture),
    };
}
