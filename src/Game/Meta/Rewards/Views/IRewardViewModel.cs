namespace Brightloom.Vantra.Meta.Rewards.Views;

/// <summary>What every view of a reward needs to know; what a cell shows on top stands in <see cref="RewardViewModel"/>.</summary>
public interface IRewardViewModel
{
    /// <summary>One thing that is shown large, instead of many of a kind.</summary>
    bool IsSingle { get; }

    /// <summary>The name of a picture.</summary>
    string Icon { get; }

    /// <summary>How many icons fly to where the reward is counted.</summary>
    int ParticleAmount { get; }
}
