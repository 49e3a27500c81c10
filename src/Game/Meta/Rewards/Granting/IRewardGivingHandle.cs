using Brightloom.Vantra.Meta.Rewards.Model;

namespace Brightloom.Vantra.Meta.Rewards.Granting;

/// <summary>A grant under way.</summary>
public interface IRewardGivingHandle
{
    /// <summary>What the player really gets: rewards that stand for a choice are replaced.</summary>
    IReadOnlyList<Reward> GivenRewards { get; }

    /// <summary>Presenters have taken every reward. Fails when showing them did; what was not given then is granted again after the next start.</summary>
    Task WhenRewardsPresented();

    /// <summary>The player has every reward.</summary>
    Task WhenRewardsGiven();
}
