/*
 * Asks the typed providers in turn and lets the first that can process the reward describe it, or
 * throws if none can.
 */
namespace Brightloom.Vantra.Meta.Rewards.Views;

/// <inheritdoc cref="IRewardViewModelProvider"/>
internal sealed class RewardViewModelProvider(IAttributedInstancesFactory<InstallAttribute, ITypedRewardViewModelProvider> factory)
    : IRewardViewModelProvider
{
    /// <summary>
    /// Created at the first lookup and then kept, so the factory is asked only once.
    /// </summary>
    private ITypedRewardViewModelProvider[] Providers => field ??= [.. factory.GetInstances()];

    public IRewardViewModel GetViewModelFor(Reward reward)
    {
        ITypedRewardViewModelProvider provider = Array.Find(Providers, provider => provider.CanProcess(reward))
            ?? throw new KeystaveException($"Nobody knows how {reward} looks: add a TypedRewardViewModelProvider for it, marked with [Install].");
        return provider.GetViewModelFor(reward);
    }
}
