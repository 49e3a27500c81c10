namespace Brightloom.Vantra.Meta.Experience;

/// <summary>Experience for the player's level.</summary>
public sealed record ExperienceReward(int Amount) : Reward
{
    public override RewardConfig CreateConfig() => new ExperienceRewardConfig { Amount = Amount };
}
