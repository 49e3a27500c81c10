/*
 * Adds a granted reward to the player's energy, above the maximum if need be, however it is given.
 */
namespace Brightloom.Vantra.Meta.Energy;

[Install]
internal sealed class EnergyRewardProcessor(IEnergyAdder energy) : TypedRewardProcessor<EnergyReward>
{
    protected override void ProcessInternal(EnergyReward reward, RewardGivingType givingType) =>
        energy.AddEnergy(reward.Amount, allowOverflow: true);
}
