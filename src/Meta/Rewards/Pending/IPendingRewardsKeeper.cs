namespace Brightloom.Vantra.Meta.Rewards.Pending;

/// <summary>Remembers in the save what the player is owed and doesn't have yet.</summary>
public interface IPendingRewardsKeeper
{
    bool HasAnyRewards();

    bool HasReward(Reward reward);

    /// <summary>Does nothing if these rewards of this source are owed already.</summary>
    void Register(IEnumerable<Reward> rewards, IRewardsMetadata metadata);

    /// <summary>A grant begins: what it really gives takes the place of what was owed.</summary>
    void RegisterOrReplace(IEnumerable<Reward> requested, IEnumerable<Reward> rewardsToGive, IRewardsMetadata metadata);

    /// <summary>The player has it.</summary>
    void Remove(Reward reward);
}
