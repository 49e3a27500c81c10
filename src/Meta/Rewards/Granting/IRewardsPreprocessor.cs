namespace Brightloom.Vantra.Meta.Rewards.Granting;

/// <summary>Changes a grant before anything else sees it.</summary>
public interface IRewardsPreprocessor
{
    void Preprocess(List<Reward> rewards);
}
