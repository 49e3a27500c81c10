using Brightloom.Vantra.Meta.Economy.Store;

namespace Brightloom.Vantra.Meta.Storefront.Gems;

/// <summary>A pack of one currency. An event may add to it for a while.</summary>
public sealed class SingleCurrencyStoreItem : StoreItem
{
    private readonly SingleCurrencyStoreItemConfig config;
    private string labelId;

    public SingleCurrencyStoreItem(SingleCurrencyStoreItemConfig config)
        : base(config.Id, config.InAppId)
    {
        this.config = config;
        labelId = config.LabelId;
        ExtraAmount = config.ExtraAmount;
    }

    public override string? LabelId => labelId.Length > 0 ? labelId : null;

    /// <summary>What it gives more than the player pays for.</summary>
    public int ExtraAmount { get; private set; }

    public CurrencyPackReward Reward => new(new CurrencyPackSummary(CurrencyExt.Of(config.Amount + ExtraAmount, config.Currency)));

    public override IReadOnlyList<Reward> Content => [Reward];

    public void OverwriteValuesWith(string newLabelId, int extraAmount) => (labelId, ExtraAmount) = (newLabelId, extraAmount);

    public void RestoreInitial() => OverwriteValuesWith(config.LabelId, config.ExtraAmount);
}

[Config("currencies_store_catalog", typeof(CurrencyStoreCatalogConfig))]
public interface ICurrencyStoreCatalogConfig
{
    IReadOnlyList<SingleCurrencyStoreItemConfig> Values { get; }
}

/// <inheritdoc cref="ICurrencyStoreCatalogConfig"/>
public sealed class CurrencyStoreCatalogConfig : TableConfigFile<SingleCurrencyStoreItemConfig>, ICurrencyStoreCatalogConfig
{
    IReadOnlyList<SingleCurrencyStoreItemConfig> ICurrencyStoreCatalogConfig.Values => Values;
}

public sealed class SingleCurrencyStoreItemConfig : ICsvRecord
{
    /// <summary>Also the name of its picture. Saves remember purchases by this, so it stays.</summary>
    public string Id { get; set; } = "";

    /// <summary>The platform's name for it, with the price in dollars at its end.</summary>
    public string InAppId { get; set; } = "";

    /// <summary>Its name or alias.</summary>
    public string Currency { get; set; } = "";

    public int Amount { get; set; }

    /// <summary>The badge that tells of <see cref="ExtraAmount"/>; empty for none.</summary>
    public string LabelId { get; set; } = "";

    /// <summary>Given on top.</summary>
    public int ExtraAmount { get; set; }
}

/// <summary>Puts the packs into the catalogue of the store.</summary>
internal sealed class CurrencyStoreItemsProvider(ICurrencyStoreCatalogConfig config) : IStoreItemsProvider
{
    public IEnumerable<StoreItem> PrepareStoreItems() => config.Values.Select(row => new SingleCurrencyStoreItem(row));
}

[Install]
internal sealed class CurrenciesStoreInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<IStoreItemsProvider>().ImplementedBy<CurrencyStoreItemsProvider>().AsSingleton();
}
