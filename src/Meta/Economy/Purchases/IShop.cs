namespace Brightloom.Vantra.Meta.Economy.Purchases;

/// <summary>The one door through which the game buys anything: for currency, for an advert or for nothing.</summary>
public interface IShop
{
    /// <summary>
    /// False when it wasn't paid; then nothing has changed, and the player knows why. The answer comes before the content has
    /// been shown.
    /// </summary>
    Task<bool> TryBuy(ShopTransactionArgs args);
}
