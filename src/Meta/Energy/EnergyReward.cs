/*
 * Carries an amount of energy from configuration to the player. EnergyRewardConfig holds the
 * amount and creates the EnergyReward, which can turn itself back into a config. The processor
 * then adds the energy, while the two providers supply texts, icon and particles for showing it.
 */
using Brightloom.Vantra.Meta.Rewards.Presentation;

namespace Brightloom.Vantra.Meta.Energy;

public sealed record EnergyReward(int Amount) : Reward
{
    protected internal override RewardSound Sound => RewardSound.Pair("energy_reward");

    /// <summary>
    /// Keeps the amount, so CreateReward on the result gives an equal reward.
    /// </summary>
    public override RewardConfig CreateConfig() => new EnergyRewardConfig { Amount = Amount };
}

[RewardConfig("energy")]
public sealed class EnergyRewardConfig : RewardConfig
{
    public EnergyRewardConfig()
    {
    }

    /// <summary>
    /// Takes a subtype because the constructor's parameters include one, but energy has no use for
    /// it: only the amount is kept.
    /// </summary>
    [CsvConfigConstructor]
    public EnergyRewardConfig(string subtype, int amount) => Amount = amount;

    public int Amount { get; set; }

    public override Reward CreateReward() => new EnergyReward(Amount);
}

[Install]
internal sealed class EnergyRewardProcessor(IEnergyAdder energy) : TypedRewardProcessor<EnergyReward>
{
    /// <summary>
    /// Overflow is allowed so that a reward given at full energy isn't lost.
    /// </summary>
    protected override void ProcessInternal(EnergyReward reward, RewardGivingType givingType) =>
        energy.AddEnergy(reward.Amount, allowOverflow: true);
}

[Install]
internal sealed class EnergyRewardInfoProvider : TypedRewardInfoProvider<EnergyReward>
{
    protected override RewardInfo GetViewModelForInternal(EnergyReward reward) => new("name_energy", "desc_energy");
}

[Install]
internal sealed class EnergyRewardViewModelProvider : TypedRewardViewModelProvider<EnergyReward, RewardViewModel>
{
    /// <summary>
    /// Particles follow the amount up to 5: a reward of 3 shows 3, one of 20 shows 5.
    /// </summary>
    protected override RewardViewModel GetViewModelForInternal(EnergyReward reward) => new()
    {
        Icon = "Ui/energy",
        IsSingle = reward.Amount == 1,
        Description = $"x{reward.Amount}",
        ParticleAmount = Math.Min(reward.Amount, 5),
    };
}

/// <summary>On the counter of the lobby.</summary>
public sealed class EnergyRewardGoal : TypedRewardGoal<EnergyReward>;
