namespace Brightloom.Vantra.Meta.Energy;

public sealed record EnergyReward(int Amount) : Reward
{
    public override RewardConfig CreateConfig() => new EnergyRewardConfig { Amount = Amount };
}
