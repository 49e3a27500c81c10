namespace Brightloom.Vantra.Meta.Rewards.Kinds;

/// <summary>Knows the texts for one kind of reward.</summary>
public interface ITypedRewardInfoProvider
{
    /// <summary>Of several that know a reward the one with the highest priority speaks.</summary>
    Priority Priority { get; }

    bool CanProcess(Reward reward);

    RewardInfo GetInfoFor(Reward reward);
}
