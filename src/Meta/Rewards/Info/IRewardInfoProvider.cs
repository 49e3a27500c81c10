namespace Brightloom.Vantra.Meta.Rewards.Info;

/// <summary>Knows the texts of every reward, from the <see cref="ITypedRewardInfoProvider"/> of its kind.</summary>
public interface IRewardInfoProvider
{
    /// <summary>Null if nobody knows any.</summary>
    RewardInfo? GetInfoFor(Reward reward);
}
