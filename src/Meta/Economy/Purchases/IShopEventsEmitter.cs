namespace Brightloom.Vantra.Meta.Economy.Purchases;

public interface IShopEventsEmitter
{
    /// <summary>For every price that was paid, before the content is given.</summary>
    event Action<ShopTransaction>? ShopTransactionOccured;
}
