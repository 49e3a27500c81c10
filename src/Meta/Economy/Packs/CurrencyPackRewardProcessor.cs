/*
 * Pays a reward into the wallet: the pack factory works out the total with the modifiers
 * registered at that moment, and IsRefund chooses between Refund and Add.
 */
using Brightloom.Vantra.Meta.Economy.Accounts;

namespace Brightloom.Vantra.Meta.Economy.Packs;

[Install]
internal sealed class CurrencyPackRewardProcessor(IWallet wallet, ICurrencyPackFactory packs) : TypedRewardProcessor<CurrencyPackReward>
{
    protected override void ProcessInternal(CurrencyPackReward reward, RewardGivingType givingType)
    {
        Currency total = packs.GetPack(reward.PackSummary).GetTotalValue();
        if (reward.IsRefund)
        {
            wallet.Refund(total, ResourceOrigin.Unknown);
        }
        else
        {
            wallet.Add(total, ResourceOrigin.Unknown);
        }
    }
}
