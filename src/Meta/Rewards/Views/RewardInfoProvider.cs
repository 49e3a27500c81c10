namespace Brightloom.Vantra.Meta.Rewards.Views;

/// <summary>Knows the texts of every reward, from the <see cref="ITypedRewardInfoProvider"/> of its kind.</summary>
public interface IRewardInfoProvider
{
    /// <summary>Null if nobody knows any.</summary>
    RewardInfo? GetInfoFor(Reward reward);
}

/// <summary>What the player can read about a reward.</summary>
/// <param name="ExtraParams">Fill the placeholders of the description.</param>
public sealed record RewardInfo(string LocalizationNameKey, string LocalizationDescriptionKey, params object[] ExtraParams);

/// <inheritdoc cref="IRewardInfoProvider"/>
internal sealed class RewardInfoProvider(Installed<ITypedRewardInfoProvider> providers) : IRewardInfoProvider
{
    public RewardInfo? GetInfoFor(Reward reward) => providers.FindFor(reward)?.GetInfoFor(reward);
}

/// <summary>Knows the texts for one kind of reward.</summary>
public interface ITypedRewardInfoProvider : IHandler<Reward>
{
    RewardInfo GetInfoFor(Reward reward);
}

/// <summary>Base of what knows the texts for rewards of one class; mark it with [Install] and it is found.</summary>
public abstract class TypedRewardInfoProvider<T> : ITypedRewardInfoProvider
    where T : Reward
{
    public virtual Priority Priority => Priority.Lowest;

    public virtual bool CanProcess(Reward reward) => reward is T;

    public RewardInfo GetInfoFor(Reward reward) => GetViewModelForInternal((T)reward);

    protected abstract RewardInfo GetViewModelForInternal(T reward);
}
