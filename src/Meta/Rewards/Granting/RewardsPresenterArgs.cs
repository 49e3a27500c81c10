namespace Brightloom.Vantra.Meta.Rewards.Granting;

/// <summary>A grant as presenters are offered it.</summary>
/// <param name="RewardProcessingCallback">
/// To be called once for each reward taken, when it arrives: only then the player has it.
/// </param>
public readonly record struct RewardsPresenterArgs(
    IReadOnlyList<Reward> Rewards,
    RewardGivingType GivingType,
    Action<Reward> RewardProcessingCallback,
    IRewardsMetadata Metadata);
