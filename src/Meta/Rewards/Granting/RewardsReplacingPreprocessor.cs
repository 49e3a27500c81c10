namespace Brightloom.Vantra.Meta.Rewards.Granting;

/// <summary>Changes a grant before anything else sees it.</summary>
public interface IRewardsPreprocessor
{
    void Preprocess(List<Reward> rewards);
}

/// <summary>Puts the outcome in the place of each reward that stands for a later choice.</summary>
internal sealed class RewardsReplacingPreprocessor(Installed<IRewardReplacer> replacers) : IRewardsPreprocessor
{
    public void Preprocess(List<Reward> rewards)
    {
        for (int i = rewards.Count - 1; i >= 0; i--)
        {
            Reward reward = rewards[i];
            if (replacers.FindFor(reward) is { } replacer)
            {
                rewards.RemoveAt(i);
                rewards.InsertRange(i, replacer.Replace(reward));
            }
        }
    }
}

/// <summary>Decides what a reward is that stands for a later choice, such as "some random equipment".</summary>
public interface IRewardReplacer : IHandler<Reward>
{
    bool CanReplace(Reward reward);

    IEnumerable<Reward> Replace(Reward reward);

    bool IHandler<Reward>.CanProcess(Reward thing) => CanReplace(thing);
}

/// <summary>Base of what puts others in the place of rewards of one class; mark it with [Install] and it is found.</summary>
public abstract class TypedRewardReplacer<T> : IRewardReplacer
    where T : Reward
{
    public bool CanReplace(Reward reward) => reward is T typed && CanReplaceInternal(typed);

    public IEnumerable<Reward> Replace(Reward reward) => ReplaceInternal((T)reward);

    protected virtual bool CanReplaceInternal(T reward) => true;

    protected abstract IEnumerable<Reward> ReplaceInternal(T reward);
}
