/*
 * Sells rounds of extra earnings for energy or an advert, each with its own daily limit.
 * QuickEarnings takes the content of a round from the row of the last opened episode and has the
 * shop charge for it and give it. The shop finds the price through QuickEarningsPriceProvider. No
 * count is kept here: the rounds left are the limit less the purchases in the history since the
 * last refresh. After a paid round the event tells listeners what was in it.
 */
using Brightloom.Framework.Ads;
using Brightloom.Framework.RefreshTime;
using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Equipment.Rewards;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Meta.Features;

namespace Brightloom.Vantra.Meta.Watch;

/// <summary>Wakes the night-watchman for an extra round: some hours of his earnings at once, a few times a day.</summary>
public interface IQuickEarnings
{
    /// <summary>What one round brings.</summary>
    List<Reward> GetPossibleRewards();

    /// <summary>
    /// Zero at the least, as are the other two counts.
    /// </summary>
    int GetAmountOfTriesForEnergyLeft();

    int GetAmountOfTriesForAdsLeft();

    int GetAmountOfTriesLeft();

    /// <summary>False when there is no round left today, or it wasn't paid.</summary>
    /// <param name="withAds">Paid by watching an advert, otherwise with energy.</param>
    Task<bool> TryCollect(bool withAds);
}

public interface IQuickEarningsEventsEmitter
{
    /// <summary>
    /// Raised only after a paid round, with the same list that went to the shop.
    /// </summary>
    event Action<IReadOnlyList<Reward>>? QuickEarningsCollected;
}

/// <inheritdoc cref="IQuickEarnings"/>
internal sealed class QuickEarnings(
    IWatchConfig incomes,
    IWatchParamsConfig limits,
    ICurrentEpisodeProvider episodes,
    IPurchaseHistory history,
    IRefreshTime refreshTime,
    IShop shop) : IQuickEarnings, IQuickEarningsEventsEmitter
{
    public event Action<IReadOnlyList<Reward>>? QuickEarningsCollected;

    public List<Reward> GetPossibleRewards()
    {
        IQuickEarningsData data = incomes.GetQuickEarningsFor(episodes.LastOpenedEpisode.Number);
        List<Reward> rewards =
        [
            new CurrencyPackReward(new CurrencyPackSummary(CurrencyExt.Of<SoftCurrency>(data.QuickGold))),
            new ExperienceReward(data.QuickExp),
            new RandomDraftsReward(data.QuickDrafts),
        ];
        // Few rounds may bring equipment, and a reward of no items would still take a place in the
        // list.
        if (data.QuickEquip > 0)
        {
            rewards.Add(new RandomEquipmentsReward(data.QuickEquip));
        }

        return rewards;
    }

    public int GetAmountOfTriesForEnergyLeft() => CountLeft(limits.QuickEarningTries, withAds: false);

    public int GetAmountOfTriesForAdsLeft() => CountLeft(limits.QuickEarningTriesForAds, withAds: true);

    public int GetAmountOfTriesLeft() => GetAmountOfTriesForEnergyLeft() + GetAmountOfTriesForAdsLeft();

    public async Task<bool> TryCollect(bool withAds)
    {
        // Checked before the shop is asked, so that nobody pays or watches an advert for a round
        // beyond the limit.
        if ((withAds ? GetAmountOfTriesForAdsLeft() : GetAmountOfTriesForEnergyLeft()) < 1)
        {
            return false;
        }

        // Worked out once, before paying. What the shop gives and what the event reports stay the
        // same, even if another episode is opened in the meantime.
        List<Reward> rewards = GetPossibleRewards();
        bool isBought = await shop.TryBuy(new ShopTransactionArgs(
            new QuickEarningsPurchasable(withAds),
            () => new RewardsMetadata { Source = "watch_earnings", SubSource = withAds ? "ads" : "energy" })
        {
            MultipleContentGetter = () => rewards,
        });
        if (isBought)
        {
            QuickEarningsCollected.Raise(rewards);
        }

        return isBought;
    }

    /// <summary>
    /// With 3 allowed and 1 logged since the refresh, 2 are left. If the limit was lowered to 2
    /// after 3 rounds, the difference of -1 becomes 0. A new purchasable will do for the question,
    /// as records are equal by value.
    /// </summary>
    private int CountLeft(int allowed, bool withAds) =>
        Math.Max(0, allowed - history.GetAmountOfLogged(new QuickEarningsPurchasable(withAds), refreshTime.LastRefreshTime));
}

/// <summary>One round of quick earnings.</summary>
internal sealed record QuickEarningsPurchasable(bool WithAd) : ILoggablePurchasable
{
    /// <summary>
    /// Two ids keep the two kinds of rounds apart in the history, so an advert doesn't use up a
    /// round for energy.
    /// </summary>
    public string PurchasableId => WithAd ? "quick_earnings_ads" : "quick_earnings";
}

[Install]
internal sealed class QuickEarningsPriceProvider(IWatchParamsConfig config) : TypedPriceProvider<QuickEarningsPurchasable>
{
    /// <summary>
    /// The flag that chooses the id also chooses the price, so a round is counted as what it was
    /// paid with.
    /// </summary>
    protected override IPrice GetPriceInternal(QuickEarningsPurchasable round) =>
        round.WithAd ? new AdPrice(new AdMetadata("watch_earnings")) : new EnergyPrice(config.QuickEarningEnergyPrice);
}

[MetaFeature]
public sealed class QuickEarningsMetaFeature : MetaFeatureByEpisode
{
    public override string Id => "quick_earnings";

    public override int UnlockInEpisode => 3;
}

[Install]
internal sealed class WatchInstaller : ModuleInstaller
{
    /// <summary>
    /// Both interfaces lead to one instance. With two, listeners would wait at one while the rounds
    /// are collected at the other.
    /// </summary>
    public override void Install(IServicesRegistry services) =>
        services.Add<IQuickEarnings, IQuickEarningsEventsEmitter>().ImplementedBy<QuickEarnings>().AsSingleton();
}
