using Brightloom.Framework.RefreshTime;

namespace Brightloom.Vantra.Meta.Economy.Purchases;

/// <summary>Knows how often something was bought lately: at least since the last change of the game's day.</summary>
public interface IPurchaseHistory
{
    void LogPurchase(ILoggablePurchasable item);

    /// <param name="since">In UTC, as <see cref="IRefreshTime.LastRefreshTime"/> for a limit each day; a purchase at this very moment counts.</param>
    int GetAmountOfLogged(ILoggablePurchasable item, DateTime since);
}
