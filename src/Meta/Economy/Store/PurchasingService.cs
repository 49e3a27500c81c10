using System.Globalization;

namespace Brightloom.Vantra.Meta.Economy.Store;

/// <summary>
/// What a platform offers that takes real money. It remembers every purchase until that is confirmed, and reports those that
/// aren't again after each start.
/// </summary>
public interface IPurchasingService
{
    /// <summary>Somebody has paid. It may come late, or more than once.</summary>
    event Action<PlatformPurchase>? Purchased;

    /// <summary>With the id of the product. Nothing was paid so far.</summary>
    event Action<string, PlatformFailure>? PurchaseFailed;

    /// <summary>Those of these products that it sells; null when it can't be reached.</summary>
    Task<IReadOnlyList<Product>?> Initialize(IEnumerable<string> productIds);

    void Buy(Product product);

    /// <summary>The player has what they paid for, and the purchase is never reported again.</summary>
    void Confirm(PlatformPurchase purchase);
}

/// <param name="PriceText">As the platform writes it, with the currency.</param>
/// <param name="CurrencyCode">Such as "USD".</param>
public sealed record Product(string Id, decimal Price, string PriceText, string CurrencyCode)
{
    /// <summary>The price of something that costs so many times as much, written like this one and as round.</summary>
    public string GetPrice(float proportion)
    {
        decimal price = proportion == 1 ? Price : Math.Floor(Price * (decimal)proportion) + (Price % 1 == 0 ? 0 : 0.99m);
        return PriceText.AsSpan().ContainsAny('$', '€')
            ? PriceText.Replace(Write(Price), Write(price))
            : string.Create(CultureInfo.InvariantCulture, $"{price} {CurrencyCode}");
    }

    private string Write(decimal price) => price.ToString("F2", CultureInfo.InvariantCulture).Replace('.', PriceText.Contains(',') ? ',' : '.');
}

/// <param name="TransactionId">Each purchase has its own.</param>
public sealed record PlatformPurchase(string ProductId, string TransactionId);

public enum PlatformFailure
{
    UserCancelled,
    PaymentDeclined,

    /// <summary>The money may still come.</summary>
    ExistingPurchasePending,
}
