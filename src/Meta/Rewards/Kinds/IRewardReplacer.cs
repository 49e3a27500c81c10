namespace Brightloom.Vantra.Meta.Rewards.Kinds;

/// <summary>Decides what a reward is that stands for a later choice, such as "some random equipment".</summary>
public interface IRewardReplacer
{
    bool CanReplace(Reward reward);

    IEnumerable<Reward> Replace(Reward reward);
}
