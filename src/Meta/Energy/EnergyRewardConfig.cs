/*
 * Holds a configured amount of energy, under the key "energy", until CreateReward turns it into an
 * EnergyReward.
 */
namespace Brightloom.Vantra.Meta.Energy;

[RewardConfig("energy")]
public sealed class EnergyRewardConfig : RewardConfig
{
    public EnergyRewardConfig()
    {
    }

    /// <summary>
    /// The subtype is accepted but not stored.
    /// </summary>
    [CsvConfigConstructor]
    public EnergyRewardConfig(string subtype, int amount) => Amount = amount;

    public int Amount { get; set; }

    public override Reward CreateReward() => new EnergyReward(Amount);
}
