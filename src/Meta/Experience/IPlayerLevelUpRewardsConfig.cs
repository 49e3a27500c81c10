namespace Brightloom.Vantra.Meta.Experience;

/// <summary>What the player gets for each new level.</summary>
[Config("levelup_rewards", typeof(PlayerLevelUpRewardsConfig))]
public interface IPlayerLevelUpRewardsConfig
{
    Reward[] GetRewardsFor(int level);
}
