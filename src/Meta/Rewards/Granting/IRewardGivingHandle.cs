namespace Brightloom.Vantra.Meta.Rewards.Granting;

/// <summary>A grant under way.</summary>
public interface IRewardGivingHandle
{
    /// <summary>What the player really gets: rewards that stand for a choice are replaced.</summary>
    IReadOnlyList<Reward> GivenRewards { get; }

    /// <summary>Nothing of the grant is left to be shown. Some of it may still be on its way.</summary>
    Task WhenRewardsPresented();

    /// <summary>The player has every reward.</summary>
    Task WhenRewardsGiven();
}
