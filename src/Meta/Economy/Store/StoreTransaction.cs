namespace Brightloom.Vantra.Meta.Economy.Store;

/// <summary>One purchase, from the wish to buy on.</summary>
/// <param name="Product">Null while the platform doesn't sell it.</param>
public sealed record StoreTransaction(StoreItem Item, Product? Product)
{
    /// <summary>The platform's name for it; null until it is paid.</summary>
    public string? TransactionId { get; init; }

    /// <summary>It was interrupted, and is made good now.</summary>
    public bool IsRestored { get; init; }
}

/// <summary>Why nothing was bought.</summary>
/// <param name="PlatformError">With <see cref="PurchaseFailedReason.PlatformPurchasingError"/> only.</param>
public sealed record PurchaseFailure(PurchaseFailedReason Reason, PlatformFailure? PlatformError = null)
{
    public override string ToString() => PlatformError is null ? $"{Reason}" : $"{Reason}:{PlatformError}";
}

public enum PurchaseFailedReason
{
    PlatformPurchasingError,
    StoreNotInitialized,
    ProductNotAvailable,
    InternalError,
    DuplicateTransaction,
    NoInternetConnection,
}

/// <summary>What an offer costs outside of the game. Nobody pays it but <see cref="IInAppStore.Buy"/>.</summary>
public sealed record RealMoneyPrice(string Text) : IPrice;
