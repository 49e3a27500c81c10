using Brightloom.Framework.Ads;
using Brightloom.Framework.Connectivity;
using Brightloom.Framework.RefreshTime;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Rewards;

namespace Brightloom.Vantra.Meta.Storefront.DailyDeals;

/// <summary>What one place of the day's table holds.</summary>
public sealed record DailyDeal(DailyDealConfigRecord Config, Reward Content) : ILoggablePurchasable
{
    /// <summary>Of the place: what lies there doesn't matter for how often it may be bought.</summary>
    public string PurchasableId => $"daily_deal_{Config.Slot}";

    /// <summary>In the player's language.</summary>
    public string Name => Content switch
    {
        EquipmentReward equipment => EquipmentItemExtensions.EquipmentName(equipment.EquipId),
        DraftsReward drafts => Localize.Key("name_draft_" + drafts.EquipType.ReadableShortcut()),
        _ => Localize.Key("name_gems"),
    };
}

/// <summary>The first are free, some more cost an advert, and all others money. Without a connection nobody knows the day: no gifts.</summary>
[Install]
internal sealed class DailyDealPriceProvider(IPurchaseHistory history, IRefreshTime day, IConnectivityChecker connectivity)
    : TypedPriceProvider<DailyDeal>
{
    protected override IPrice GetPriceInternal(DailyDeal deal)
    {
        DailyDealConfigRecord config = deal.Config;
        int taken = history.GetAmountOfLogged(deal, day.LastRefreshTime);
        return taken < config.FreeAmount && connectivity.IsConnected() ? new FreePrice()
            : taken >= config.FreeAmount + config.AdsAmount ? new SingleCurrencyPrice(CurrencyExt.Of(config.CurrencyValue, config.Currency))
            : new AdPrice(new AdMetadata("lobby_shop", "daily_deals"));
    }
}

[Config("daily_deals", typeof(DailyDealsConfig))]
public interface IDailyDealsConfig
{
    /// <summary>All that may lie at a place, from 1 to <see cref="DailyDealsHandler.Slots"/>.</summary>
    IEnumerable<DailyDealConfigRecord> GetConfigsForSlot(int slot);
}

/// <inheritdoc cref="IDailyDealsConfig"/>
public sealed class DailyDealsConfig : TableConfigFile<DailyDealConfigRecord>, IDailyDealsConfig
{
    public IEnumerable<DailyDealConfigRecord> GetConfigsForSlot(int slot) => Values.Where(record => record.Slot == slot);
}

/// <summary>Something that may lie at a place.</summary>
public sealed class DailyDealConfigRecord : ICsvRecord
{
    public int Slot { get; set; }

    public DailyDealType Type { get; set; }

    /// <summary>Of equipment.</summary>
    public EquipmentGrade? Grade { get; set; }

    /// <summary>How often it comes, against the others of its place.</summary>
    public int Weight { get; set; }

    /// <summary>Of gems or designs.</summary>
    public int Amount { get; set; }

    /// <summary>How often it can be bought on its day.</summary>
    public int Limit { get; set; }

    /// <summary>How many of these are free.</summary>
    public int FreeAmount { get; set; }

    /// <summary>How many cost an advert, after that.</summary>
    public int AdsAmount { get; set; }

    /// <summary>Of the price from then on.</summary>
    public string Currency { get; set; } = "";

    public int CurrencyValue { get; set; }
}

public enum DailyDealType
{
    Gems,

    /// <summary>An item of any type and set.</summary>
    Equip,

    /// <summary>Designs of any type.</summary>
    Drafts,
}
