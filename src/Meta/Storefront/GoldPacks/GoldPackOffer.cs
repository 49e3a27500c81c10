using Brightloom.Framework.Ads;
using Brightloom.Framework.Connectivity;
using Brightloom.Framework.RefreshTime;
using Brightloom.Vantra.Meta.Watch;

namespace Brightloom.Vantra.Meta.Storefront.GoldPacks;

/// <summary>A gold pack as this player can have it now.</summary>
public sealed record GoldPackOffer(GoldPackConfig Pack, int GoldAmount) : ILoggablePurchasable
{
    public string PurchasableId => Pack.Id;

    public CurrencyPackReward Reward => new(new CurrencyPackSummary(CurrencyExt.Of<SoftCurrency>(GoldAmount)));
}

public interface IGoldPackOffersProvider
{
    /// <summary>They hold more the further the player has come.</summary>
    IReadOnlyList<GoldPackOffer> GetCurrentOffers();
}

/// <inheritdoc cref="IGoldPackOffersProvider"/>
internal sealed class GoldPackOffersProvider(IGoldPacksConfig packs, IWatchConfig watch, ICurrentEpisodeProvider episodes) : IGoldPackOffersProvider
{
    public IReadOnlyList<GoldPackOffer> GetCurrentOffers()
    {
        int income = watch.GetGoldIncomePerMinute(episodes.LastOpenedEpisode.Number);
        return [.. packs.Values.Select(pack => new GoldPackOffer(pack, income * pack.Time))];
    }
}

/// <summary>Each day some are free, some more cost an advert, and all others gems. Without a connection nobody knows the day.</summary>
[Install]
internal sealed class GoldPackPriceProvider(IPurchaseHistory history, IRefreshTime day, IConnectivityChecker connectivity)
    : TypedPriceProvider<GoldPackOffer>
{
    protected override IPrice GetPriceInternal(GoldPackOffer offer)
    {
        GoldPackConfig pack = offer.Pack;
        int taken = history.GetAmountOfLogged(offer, day.LastRefreshTime);
        return !connectivity.IsConnected() ? InGems(pack)
            : taken < pack.Free ? new FreePrice()
            : taken < pack.Free + pack.Ads ? new AdPrice(new AdMetadata("lobby_shop", "soft"))
            : InGems(pack);
    }

    private static SingleCurrencyPrice InGems(GoldPackConfig pack) => new(CurrencyExt.Of<HardCurrency>(pack.Gems));
}

[Config("shop_gold_packs", typeof(GoldPacksConfig))]
public interface IGoldPacksConfig
{
    /// <summary>As they stand on the shelves.</summary>
    IReadOnlyList<GoldPackConfig> Values { get; }
}

/// <inheritdoc cref="IGoldPacksConfig"/>
public sealed class GoldPacksConfig : TableConfigFile<GoldPackConfig>, IGoldPacksConfig
{
    IReadOnlyList<GoldPackConfig> IGoldPacksConfig.Values => Values;
}

/// <summary>How much gold a pack holds and what it costs.</summary>
public sealed class GoldPackConfig : ICsvRecord
{
    /// <summary>Also the key of its name and the name of its picture. Saves count its purchases by this, so it stays.</summary>
    public string Id { get; set; } = "";

    /// <summary>It holds what the night watch earns in so many minutes.</summary>
    public int Time { get; set; }

    /// <summary>How often it is free each day.</summary>
    public int Free { get; set; }

    /// <summary>How often it may be had for an advert each day, after that.</summary>
    public int Ads { get; set; }

    /// <summary>What it costs from then on.</summary>
    public int Gems { get; set; }
}

[Install]
internal sealed class GoldPacksInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<IGoldPackOffersProvider>().ImplementedBy<GoldPackOffersProvider>().AsSingleton();
}
