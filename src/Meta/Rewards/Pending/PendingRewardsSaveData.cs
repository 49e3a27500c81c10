namespace Brightloom.Vantra.Meta.Rewards.Pending;

public sealed class PendingRewardsSaveData : SaveComponent
{
    public override string Name => "PendingRewards";

    public List<PendingRewardsPackSaveData> Rewards { get; set; } = [];
}
