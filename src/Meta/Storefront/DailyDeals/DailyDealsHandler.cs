/*
 * Derives a day's deals from a seed instead of storing them: place, day and the player's own
 * number together seed a random draw from the config table. Only that personal number is saved, so
 * a restart on the same day with the same table gives the same deals. A scheduled refresh rebuilds
 * the list, and so does asking for it once the day has changed. Purchases go through the shop,
 * while the purchase history decides whether a deal can still be bought.
 */
using Brightloom.Engine.Maths;
using Brightloom.Framework.RefreshTime;
using Brightloom.Framework.Utils.Random;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Rewards;

namespace Brightloom.Vantra.Meta.Storefront.DailyDeals;

/// <summary>Lays out new deals each day, and sells them.</summary>
public interface IDailyDealsHandler
{
    /// <summary>There is a new day with new deals.</summary>
    event Action? DailyDealsRegenerated;

    /// <summary>In the order of their places; the same list all day.</summary>
    IReadOnlyList<DailyDeal> GetCurrentDeals();

    bool IsAvailableToBuy(DailyDeal deal);

    /// <summary>True when it was bought.</summary>
    Task<bool> TryAccept(DailyDeal deal);
}

public interface IDailyDealsEventEmitter
{
    event Action<DailyDeal>? DealPurchased;
}

/// <inheritdoc cref="IDailyDealsHandler"/>
[Saveable(typeof(IDailyDealsHandler), typeof(IDailyDealsEventEmitter))]
internal sealed class DailyDealsHandler(
    IDailyDealsConfig config, IRefreshTime refreshTime, IRefreshTimeScheduler refreshTimeScheduler, IPurchaseHistory history, IShop shop)
    : Saveable<DailyDealsSaveData>, IDailyDealsHandler, IDailyDealsEventEmitter
{
    public const int Slots = 6;

    /// <summary>
    /// Replaced as a whole and never changed in place, so a caller can tell new deals by comparing
    /// references.
    /// </summary>
    private IReadOnlyList<DailyDeal> deals = [];
    private int generationDay;
    private int personalSeed;

    public event Action? DailyDealsRegenerated;

    public event Action<DailyDeal>? DealPurchased;

    public override Task Start()
    {
        refreshTimeScheduler.ExecuteOnRefresh(() => true, Regenerate, Priority.High);
        return Task.CompletedTask;
    }

    public IReadOnlyList<DailyDeal> GetCurrentDeals()
    {
        // The game may learn only after its start which day it is.
        if (generationDay != refreshTime.CurrentDay)
        {
            Regenerate();
        }

        return deals;
    }

    /// <summary>
    /// Counts only purchases since the last refresh. With a limit of 1, none logged gives 0 &lt; 1
    /// and the deal is open; one logged gives 1 &lt; 1 and it is closed until the next refresh.
    /// </summary>
    public bool IsAvailableToBuy(DailyDeal deal) => history.GetAmountOfLogged(deal, refreshTime.LastRefreshTime) < deal.Config.Limit;

    public async Task<bool> TryAccept(DailyDeal deal)
    {
        // The limit is checked first, so the shop is not even asked about a deal that is used up.
        bool isBought = IsAvailableToBuy(deal) && await shop.TryBuy(new ShopTransactionArgs(deal, () => new RewardsMetadata { SubSource = "shop_daily_deals" })
        {
            SingleContentGetter = () => deal.Content,
        });
        if (isBought)
        {
            DealPurchased.Raise(deal);
        }

        return isBought;
    }

    protected override DailyDealsSaveData PrepareInitialSave() => new() { PersonalSeed = new RandomSource().NextInt(1_000_000) };

    /// <summary>
    /// The deals are left out because the seed, the day and the table are enough to build them
    /// again.
    /// </summary>
    protected override DailyDealsSaveData Serialize() => new() { PersonalSeed = personalSeed };

    protected override void Deserialize(DailyDealsSaveData save, DateTime lastSaveTime) => personalSeed = save.PersonalSeed;

    private void Regenerate()
    {
        // Set before the event is raised: a listener that calls GetCurrentDeals would otherwise
        // find the old day and start another regeneration.
        generationDay = refreshTime.CurrentDay;
        // Places count from 1. Those for which nothing could be drawn are dropped, so the list may
        // be shorter than Slots.
        deals = [.. Enumerable.Range(1, Slots).Select(slot => GenerateDeal(slot, generationDay + personalSeed)).OfType<DailyDeal>()];
        DailyDealsRegenerated.Raise();
    }

    /// <summary>The same for the same seed. Null if the table has nothing for this place.</summary>
    private DailyDeal? GenerateDeal(int slot, int seed)
    {
        // On day 100 with personal seed 500, place 3 draws from seed 603. The draw of the record
        // and that of its content share this one source, so changing their order changes the
        // deals.
        var random = new RandomSource((uint)(slot + seed));
        var map = new WeightedMap<DailyDealConfigRecord>(random, config.GetConfigsForSlot(slot).Select(record => (record, record.Weight)));
        return map.Get() is { } drawn ? new DailyDeal(drawn, GenerateContent(drawn, random)) : null;
    }

    private static Reward GenerateContent(DailyDealConfigRecord drawn, RandomSource random)
    {
        EquipmentType type = EquipmentExtensions.AllTypes[random.NextInt(EquipmentExtensions.AllTypes.Count)];
        // Equipment without a grade in its record becomes Normal, and its set is counted from 1,
        // hence the + 1. A type that is neither equipment nor drafts gives hard currency.
        return drawn.Type switch
        {
            DailyDealType.Equip => new EquipmentReward(
                EquipmentExtensions.GetIdFor(type, drawn.Grade ?? EquipmentGrade.Normal, random.NextInt(EquipmentExtensions.Sets) + 1)),
            DailyDealType.Drafts => new DraftsReward(type, drawn.Amount),
            _ => new CurrencyPackReward(new CurrencyPackSummary(CurrencyExt.Of<HardCurrency>(drawn.Amount))),
        };
    }
}

public sealed class DailyDealsSaveData : SaveComponent
{
    public override string Name => "DailyDeals";

    /// <summary>Lets each player have deals of their own.</summary>
    public int PersonalSeed { get; set; }
}
