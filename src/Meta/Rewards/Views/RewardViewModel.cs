namespace Brightloom.Vantra.Meta.Rewards.Views;

/// <summary>How a reward looks.</summary>
public interface IRewardViewModel
{
    /// <summary>One thing of its own, not a heap of equal ones.</summary>
    bool IsSingle { get; }

    /// <summary>The name of a picture.</summary>
    string Icon { get; }

    /// <summary>How many of the picture fly to the counter.</summary>
    int ParticleAmount { get; }
}

/// <summary>What a reward's cell shows. Each kind of reward has a provider that makes it.</summary>
public sealed record RewardViewModel : IRewardViewModel
{
    /// <summary>The amount; null shows none.</summary>
    public string? Description { get; init; }

    public bool IsSingle { get; init; }

    public required string Icon { get; init; }

    public int ParticleAmount { get; init; } = 1;

    public RewardGrade Grade { get; init; }
}

/// <summary>How precious a reward is: the colour of its cell.</summary>
public enum RewardGrade
{
    Normal,
    Good,
    Better,
    Epic,
    Legendary,
}

/// <summary>Knows the looks of every reward, from the <see cref="ITypedRewardViewModelProvider"/> of its kind.</summary>
public interface IRewardViewModelProvider
{
    IRewardViewModel GetViewModelFor(Reward reward);
}

/// <inheritdoc cref="IRewardViewModelProvider"/>
internal sealed class RewardViewModelProvider(Installed<ITypedRewardViewModelProvider> providers) : IRewardViewModelProvider
{
    public IRewardViewModel GetViewModelFor(Reward reward) => providers.For(reward).GetViewModelFor(reward);
}

/// <summary>Knows the looks of one kind of reward.</summary>
public interface ITypedRewardViewModelProvider : IHandler<Reward>
{
    IRewardViewModel GetViewModelFor(Reward reward);
}

/// <summary>Base of what knows the looks of rewards of one class; mark it with [Install] and it is found.</summary>
public abstract class TypedRewardViewModelProvider<TReward, TViewModel> : ITypedRewardViewModelProvider
    where TReward : Reward
    where TViewModel : IRewardViewModel
{
    public bool CanProcess(Reward reward) => reward is TReward;

    public IRewardViewModel GetViewModelFor(Reward reward) => GetViewModelForInternal((TReward)reward);

    protected abstract TViewModel GetViewModelForInternal(TReward reward);
}
