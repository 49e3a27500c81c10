/*
 * Turns configured experience into a reward; of the CSV arguments only the amount is kept, and the
 * subtype is ignored.
 */
namespace Brightloom.Vantra.Meta.Experience;

[RewardConfig("Experience")]
public sealed class ExperienceRewardConfig : RewardConfig
{
    public ExperienceRewardConfig()
    {
    }

    [CsvConfigConstructor]
    public ExperienceRewardConfig(string subtype, int amount) => Amount = amount;

    public int Amount { get; set; }

    public override Reward CreateReward() => new ExperienceReward(Amount);
}
