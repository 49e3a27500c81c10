using Brightloom.Framework.Connectivity.Internet;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Economy.Store;

namespace Brightloom.Vantra.Meta.Economy.Prices;

/// <summary>
/// Fills a <see cref="Style.Look.Price"/> with what something costs, and follows the wallet and, for adverts, the network:
/// <c>new Price { Logic = [new PriceView(price)] }</c>.
/// </summary>
public sealed class PriceView(IPrice price) : Component
{
    private IPrice price = price;

    [Inject]
    private ICurrencyPackFactory Packs { get; set; } = null!;

    [Inject]
    private ICurrencyPackModifiersRegistry Modifiers { get; set; } = null!;

    [Inject]
    private IWallet Wallet { get; set; } = null!;

    [Inject]
    private IWalletEventsEmitter Events { get; set; } = null!;

    [Inject]
    private IInternetChecker Internet { get; set; } = null!;

    /// <summary>Shows another price.</summary>
    public void InitWith(IPrice newPrice)
    {
        price = newPrice;
        Show();
    }

    protected override void OnCreated()
    {
        Show();
        Events.AccountValueChanged += OnWalletChanged;
        Modifiers.PackModifiersChanged += Show;
        Internet.InternetAvailabilityChanged += OnInternetChanged;
    }

    protected override void OnDestroyed()
    {
        Events.AccountValueChanged -= OnWalletChanged;
        Modifiers.PackModifiersChanged -= Show;
        Internet.InternetAvailabilityChanged -= OnInternetChanged;
    }

    private void OnWalletChanged(AccountChangedArgs change) => Show();

    private void OnInternetChanged(bool isAvailable) => Show();

    private void Show()
    {
        var look = (Price)Object;
        switch (price)
        {
            case FreePrice:
                look.Show(null, Localize.Key("price.free"));
                break;
            case AdPrice:
                look.Show("Icons/MoviePlay", Localize.Key("price.ad"), Internet.CheckInternet(showNoInternetWindow: false));
                break;
            case RealMoneyPrice realMoney:
                look.Show(null, realMoney.Text);
                break;
            case ICurrencyPrice currencyPrice:
                Show(look, currencyPrice);
                break;
            default:
                throw new InvalidOperationException($"{price} can't be shown.");
        }
    }

    private void Show(Price look, ICurrencyPrice currencyPrice)
    {
        Currency total = Packs.GetPack(currencyPrice.Currency).GetTotalValue();
        if (!Wallet.CanSpend(total) && currencyPrice is AlternateCurrencyPrice { Alternate: var alternate })
        {
            total = Packs.GetPack(alternate).GetTotalValue();
        }

        // Of a main currency the player sees the balance elsewhere.
        string balance = total.Type is IMainCurrency ? "" : $"{Wallet.GetAmountOf(total.Type).ToExactText()}/";
        look.Show(total.Type.Icon, balance + total.Amount.ToExactText(), Wallet.CanSpend(total));
    }
}
