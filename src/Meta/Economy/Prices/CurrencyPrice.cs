using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Newtonsoft.Json;

namespace Brightloom.Vantra.Meta.Economy.Prices;

public interface ICurrencyPrice : IPrice
{
    CurrencyPackSummary Currency { get; }
}

public sealed record SingleCurrencyPrice(CurrencyPackSummary Currency) : ICurrencyPrice, IResolvedPrice
{
    public SingleCurrencyPrice(Currency currency)
        : this(new CurrencyPackSummary(currency))
    {
    }
}

[PriceConfig("currency")]
public sealed class SingleCurrencyPriceConfig : PriceConfig
{
    [JsonRequired]
    public required SingleCurrencyData Currency { get; init; }

    public override IPrice CreatePrice() => new SingleCurrencyPrice(Currency.ToPackSummary());
}

/// <param name="Name">Of the currency, or its alias.</param>
public sealed record SingleCurrencyData([property: JsonRequired] string Name, [property: JsonRequired] int Amount)
{
    public CurrencyPackSummary ToPackSummary() => new(CurrencyExt.Of(Amount, Name));
}

[Install]
internal sealed class SingleCurrencyPriceSpender(
    IWallet wallet, ICurrencyPackFactory packs, IReadOnlyList<INotEnoughCurrencyNotifier> notifiers)
    : CurrencyPriceSpender<SingleCurrencyPrice>(wallet, packs, notifiers)
{
    protected override Task<PriceSpendingResult> TrySpendInternal(SingleCurrencyPrice price) => SpendFirstPossible(price.Currency);

    protected override void GiveBackInternal(SingleCurrencyPrice paid) =>
        Wallet.Refund(new Currency(paid.Currency.BaseAmount, paid.Currency.CurrencyType), ResourceOrigin.Unknown);
}

/// <summary>Who can't pay it in the first currency pays in the other.</summary>
public sealed record AlternateCurrencyPrice(CurrencyPackSummary Currency, CurrencyPackSummary Alternate) : ICurrencyPrice;

[PriceConfig("alternateCurrency")]
public sealed class AlternatePriceConfig : PriceConfig
{
    [JsonRequired]
    public required SingleCurrencyData MainCurrency { get; init; }

    [JsonRequired]
    public required SingleCurrencyData AlternateCurrency { get; init; }

    public override IPrice CreatePrice() => new AlternateCurrencyPrice(MainCurrency.ToPackSummary(), AlternateCurrency.ToPackSummary());
}

[Install]
internal sealed class AlternatePriceSpender(
    IWallet wallet, ICurrencyPackFactory packs, IReadOnlyList<INotEnoughCurrencyNotifier> notifiers)
    : CurrencyPriceSpender<AlternateCurrencyPrice>(wallet, packs, notifiers)
{
    protected override Task<PriceSpendingResult> TrySpendInternal(AlternateCurrencyPrice price) =>
        SpendFirstPossible(price.Currency, price.Alternate);
}

/// <summary>Pays in the first currency of which there is enough; without one the player is led to more of the last.</summary>
public abstract class CurrencyPriceSpender<T>(IWallet wallet, ICurrencyPackFactory packs, IReadOnlyList<INotEnoughCurrencyNotifier> notifiers)
    : TypedPriceSpender<T>
    where T : IPrice
{
    protected IWallet Wallet { get; } = wallet;

    protected Task<PriceSpendingResult> SpendFirstPossible(params ReadOnlySpan<CurrencyPackSummary> choices)
    {
        Currency total = default;
        foreach (CurrencyPackSummary choice in choices)
        {
            total = packs.GetPack(choice).GetTotalValue();
            if (Wallet.CanSpend(total))
            {
                Wallet.Spend(total);
                return Task.FromResult(PriceSpendingResult.Success(new SingleCurrencyPrice(total)));
            }
        }

        // The purchase has failed, whatever the player answers.
        notifiers.FindFor(total.Type)?.NotifyAbout(total.Amount - Wallet.GetAmountOf(total.Type)).Forget();
        return Task.FromResult(PriceSpendingResult.Fail);
    }
}

/// <summary>Tells the player that a price is too high for them, and where they find more. Every service bound to this is asked.</summary>
public interface INotEnoughCurrencyNotifier : IHandler<ICurrencyType>
{
    bool CanNotifyAbout(ICurrencyType type);

    /// <param name="missing">What they lack.</param>
    Task NotifyAbout(Amount missing);

    bool IHandler<ICurrencyType>.CanProcess(ICurrencyType thing) => CanNotifyAbout(thing);
}
