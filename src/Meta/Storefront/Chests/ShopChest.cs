using Brightloom.Framework.Ads;
using Newtonsoft.Json;

namespace Brightloom.Vantra.Meta.Storefront.Chests;

/// <summary>A chest on sale: it holds one piece of equipment, drawn when it is paid for.</summary>
public sealed record ShopChest(ShopChestConfig Config) : IPurchasable
{
    public string Id => Config.Id;
}

/// <summary>As many chests as there are in the bulk offer, for one price.</summary>
public sealed record MultipleChestsPurchasable(ShopChest Chest) : IPurchasable;

/// <summary>A chest for who watches an advert.</summary>
public sealed record AdShopChest(ShopChest Chest) : IPurchasable;

[Install]
internal sealed class ChestPriceProvider : TypedPriceProvider<ShopChest>
{
    protected override IPrice GetPriceInternal(ShopChest chest) => chest.Config.Price.CreatePrice();
}

[Install]
internal sealed class MultipleChestsPurchasablePriceProvider : TypedPriceProvider<MultipleChestsPurchasable>
{
    protected override IPrice GetPriceInternal(MultipleChestsPurchasable chests) => chests.Chest.Config.BulkOffer!.Price.CreatePrice();
}

[Install]
internal sealed class AdChestPriceProvider : TypedPriceProvider<AdShopChest>
{
    protected override IPrice GetPriceInternal(AdShopChest chest) => new AdPrice(new AdMetadata("lobby_shop", chest.Chest.Id));
}

[Config("shop_chests", typeof(ShopChestsConfig))]
public interface IShopChestsConfig
{
    IReadOnlyList<ShopChestConfig> Chests { get; }

    ShopChestConfig? GetById(string id);
}

/// <inheritdoc cref="IShopChestsConfig"/>
public sealed class ShopChestsConfig : ConfigFile, IShopChestsConfig
{
    public List<ShopChestConfig> Chests { get; set; } = [];

    IReadOnlyList<ShopChestConfig> IShopChestsConfig.Chests => Chests;

    public ShopChestConfig? GetById(string id) => Chests.Find(chest => chest.Id == id);
}

/// <summary>What a chest costs and what may be in it. Patterns name items as "good.*.*" does, all good ones.</summary>
public sealed class ShopChestConfig
{
    /// <summary>Also the name of its picture. Saves count its openings by this, so it stays.</summary>
    [JsonRequired]
    public required string Id { get; init; }

    /// <summary>How likely each single item of a pattern is, in hundredths: less than 0.01 is never.</summary>
    [JsonRequired]
    public required OrderedDictionary<string, float> Probabilities { get; init; }

    [JsonRequired]
    public required PriceConfig Price { get; init; }

    public GuaranteedItem? Guaranteed { get; init; }

    public ChestBulkOffer? BulkOffer { get; init; }

    public bool CanOpenForAd { get; init; }

    /// <summary>From one opening for an advert to the next.</summary>
    public TimeSpan AdsTimer { get; init; }
}

/// <summary>The prize that comes for sure when so many chests were opened without one.</summary>
public sealed record GuaranteedItem([property: JsonRequired] int Period, [property: JsonRequired] string PrizePattern);

/// <summary>Several chests for one price.</summary>
public sealed record ChestBulkOffer([property: JsonRequired] int ChestsAmount, [property: JsonRequired] PriceConfig Price);
