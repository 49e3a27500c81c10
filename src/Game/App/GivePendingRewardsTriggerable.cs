using Brightloom.Framework.Triggers;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Pending;

namespace Brightloom.Vantra.App;

/// <summary>Pays out what the player earned and never got, one grant after the other.</summary>
[Triggerable]
internal sealed class GivePendingRewardsTriggerable(IPendingRewardsProvider rewardsProvider, IRewarder rewarder) : Triggerable
{
    public override string Id => "give.pending.rewards";

    public override bool IsReadyToBeTriggered(TriggerExecutionData data) => rewardsProvider.HasPendingRewards;

    protected override Task ProcessInternal(ITrigger trigger, int order) => rewarder.GiveAllPending(rewardsProvider);
}
