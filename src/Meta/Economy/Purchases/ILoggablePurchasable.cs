namespace Brightloom.Vantra.Meta.Economy.Purchases;

/// <summary>Its purchases are counted, so that it can have a limit for each day.</summary>
public interface ILoggablePurchasable : IPurchasable
{
    /// <summary>Its name in the save: never changed once released.</summary>
    string PurchasableId { get; }
}
