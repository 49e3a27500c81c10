/*
 * Names and describes an energy reward with the same two keys whatever its amount.
 */
namespace Brightloom.Vantra.Meta.Energy;

[Install]
internal sealed class EnergyRewardInfoProvider : TypedRewardInfoProvider<EnergyReward>
{
    protected override RewardInfo GetViewModelForInternal(EnergyReward reward) => new("name_energy", "desc_energy");
}
