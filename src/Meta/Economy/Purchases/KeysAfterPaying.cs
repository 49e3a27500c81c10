using Brightloom.Vantra.Meta.Economy.Store;
using Keystave.Commands;

namespace Brightloom.Vantra.Meta.Economy.Purchases;

/// <summary>
/// Whoever buys by keys presses Enter on through what they get, and once too often: back at the price, that only shows where
/// they are.
/// </summary>
[Standalone]
internal sealed class KeysAfterPaying
{
    public KeysAfterPaying(UiHost ui, IShopEventsEmitter shop, IStoreEventsEmitter store)
    {
        // Also after what was free: its price may be a real one now.
        shop.ShopTransactionOccured += _ => ui.Focus.Conceal();
        store.PurchaseSuccessful += _ => ui.Focus.Conceal();
    }
}
