/*
 * Finds a reward's texts through the first provider that accepts it, or gives null.
 */
namespace Brightloom.Vantra.Meta.Rewards.Info;

/// <inheritdoc cref="IRewardInfoProvider"/>
internal sealed class RewardInfoProvider(IAttributedInstancesFactory<InstallAttribute, ITypedRewardInfoProvider> factory) : IRewardInfoProvider
{
    /// <summary>
    /// Sorted once, on first use, so that the first match has the highest priority.
    /// </summary>
    private ITypedRewardInfoProvider[] Providers => field ??= [.. factory.GetInstances().OrderByDescending(provider => provider.Priority)];

    public RewardInfo? GetInfoFor(Reward reward) =>
        Array.Find(Providers, provider => provider.CanProcess(reward))?.GetInfoFor(reward);
}
