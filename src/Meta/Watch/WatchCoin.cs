namespace Brightloom.Vantra.Meta.Watch;

/// <summary>
/// Stands in tables for an hour of the watchman's gold, so that gifts keep their worth the further the player comes. Nobody
/// ever owns one: it is given as gold.
/// </summary>
[Install]
public sealed class WatchCoin : CurrencyType<WatchCoin>
{
    public override string Name => "WatchCoin";

    public override string Alias => "watch_coin";

    public override string Icon => "Ui/watch-coin";

    public override RewardSound Sound => RewardSound.Pair("coin_reward");

    internal static bool Is(Reward reward) => reward is CurrencyPackReward { PackSummary.CurrencyType: WatchCoin };
}

[Install]
internal sealed class WatchCoinRewardReplacer(IWatchConfig incomes, ICurrentEpisodeProvider episodes) : TypedRewardReplacer<CurrencyPackReward>
{
    protected override bool CanReplaceInternal(CurrencyPackReward reward) => WatchCoin.Is(reward);

    protected override IEnumerable<Reward> ReplaceInternal(CurrencyPackReward reward)
    {
        long gold = 60L * incomes.GetGoldIncomePerMinute(episodes.LastOpenedEpisode.Number) * reward.PackSummary.BaseAmount;
        return [new CurrencyPackReward(new CurrencyPackSummary(CurrencyExt.Of<SoftCurrency>(Math.Min(gold, int.MaxValue))))];
    }
}

/// <summary>Says how much gold it is for this player.</summary>
[Install]
internal sealed class WatchCoinRewardInfoProvider(IWatchConfig incomes, ICurrentEpisodeProvider episodes)
    : TypedRewardInfoProvider<CurrencyPackReward>
{
    public override Priority Priority => Priority.High;

    public override bool CanProcess(Reward reward) => WatchCoin.Is(reward);

    protected override RewardInfo GetViewModelForInternal(CurrencyPackReward reward) => new(
        "name_watch_coin", "desc_watch_coin", new Amount(60 * incomes.GetGoldIncomePerMinute(episodes.LastOpenedEpisode.Number)).ToString());
}
