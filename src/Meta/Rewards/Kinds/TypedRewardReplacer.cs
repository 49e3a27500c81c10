namespace Brightloom.Vantra.Meta.Rewards.Kinds;

/// <summary>Base of what puts others in the place of rewards of one class; mark it with [Install] and it is found.</summary>
public abstract class TypedRewardReplacer<T> : IRewardReplacer
    where T : Reward
{
    public bool CanReplace(Reward reward) => reward is T typed && CanReplaceInternal(typed);

    public IEnumerable<Reward> Replace(Reward reward) => ReplaceInternal((T)reward);

    protected virtual bool CanReplaceInternal(T reward) => true;

    protected abstract IEnumerable<Reward> ReplaceInternal(T reward);
}
