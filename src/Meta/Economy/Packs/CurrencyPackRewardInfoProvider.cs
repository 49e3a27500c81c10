/*
 * Builds the text keys of a reward from its currency's alias: gems gives name_gems and desc_gems,
 * and no alias leaves the bare prefixes.
 */
namespace Brightloom.Vantra.Meta.Economy.Packs;

[Install]
internal sealed class CurrencyPackRewardInfoProvider : TypedRewardInfoProvider<CurrencyPackReward>
{
    protected override RewardInfo GetViewModelForInternal(CurrencyPackReward reward)
    {
        string? alias = reward.PackSummary.CurrencyType.Alias;
        return new RewardInfo("name_" + alias, "desc_" + alias);
    }
}
