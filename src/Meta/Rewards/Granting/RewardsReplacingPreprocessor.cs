namespace Brightloom.Vantra.Meta.Rewards.Granting;

/// <summary>Puts the outcome in the place of each reward that stands for a later choice.</summary>
internal sealed class RewardsReplacingPreprocessor(IAttributedInstancesFactory<InstallAttribute, IRewardReplacer> factory) : IRewardsPreprocessor
{
    private readonly IRewardReplacer[] replacers = [.. factory.GetInstances()];

    public void Preprocess(List<Reward> rewards)
    {
        for (int i = rewards.Count - 1; i >= 0; i--)
        {
            Reward reward = rewards[i];
            if (Array.Find(replacers, replacer => replacer.CanReplace(reward)) is { } replacer)
            {
                rewards.RemoveAt(i);
                rewards.InsertRange(i, replacer.Replace(reward));
            }
        }
    }
}
