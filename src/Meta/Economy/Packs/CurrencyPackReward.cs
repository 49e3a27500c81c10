namespace Brightloom.Vantra.Meta.Economy.Packs;

/// <summary>Some of a currency, with the bonuses of the moment at which it is granted.</summary>
/// <param name="IsRefund">It was spent before and no longer counts as spent.</param>
public sealed record CurrencyPackReward(CurrencyPackSummary PackSummary, bool IsRefund = false) : Reward
{
    public override RewardConfig CreateConfig() =>
        new CurrencyPackRewardConfig(PackSummary.CurrencyType.Name, PackSummary.BaseAmount)
        {
            Categories = [.. PackSummary.Categories],
            IsRefund = IsRefund,
        };
}
