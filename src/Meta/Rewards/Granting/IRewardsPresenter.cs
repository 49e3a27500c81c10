namespace Brightloom.Vantra.Meta.Rewards.Granting;

/// <summary>Shows rewards to the player. Derive from <see cref="RewardsPresenter"/>.</summary>
public interface IRewardsPresenter
{
    /// <summary>Those with the highest priority are offered a grant first.</summary>
    Priority Priority { get; }

    /// <summary>The rewards that it took; none when they are not for it.</summary>
    Task<IReadOnlyList<Reward>> TryProcess(RewardsPresenterArgs args);
}
