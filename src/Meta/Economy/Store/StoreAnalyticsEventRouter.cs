/*
 * Turns events of the store and the lobby tabs into analytics. The constructor makes all
 * subscriptions, and each handler hands its work to Report; the two Describe methods build the
 * parameters, the one for a transaction adding the offer and the receipt to the common ones.
 * Totals come from the statistics at the moment a report is built.
 */
using Brightloom.Framework.Analytics;
using Brightloom.Vantra.Meta.Lobby;

namespace Brightloom.Vantra.Meta.Economy.Store;

/// <summary>Reports each look into the shop and each purchase: the wish, and what became of it.</summary>
[AnalyticsEventRouter]
public sealed class StoreAnalyticsEventRouter : BaseAnalyticsEventRouter
{
    /// <summary>Longer values are cut by those who take the reports.</summary>
    private const int LongestValue = 100;

    private readonly IStoreStatistics statistics;

    public StoreAnalyticsEventRouter(IStoreEventsEmitter store, IStoreStatistics statistics, ILobbyTabsSwitcherEventEmitter tabs)
    {
        this.statistics = statistics;
        // Outlives the constructor, as the handler captures it. Shop twice in a row gives one
        // view; shop, another tab and shop again gives two.
        LobbyTabType? shown = null;
        tabs.TabSwitched += tab =>
        {
            bool isNew = tab != shown;
            shown = tab;
            if (isNew && tab == LobbyTabType.Shop)
            {
                Report(() => Analytics.TrackGameEvent("sale_view", Describe("lobby_shop")));
            }
        };
        store.PurchaseStarted += transaction => Report(() => Analytics.TrackGameEvent("sale_tap", Describe(transaction)));
        store.PurchaseFailed += (transaction, failure) => Report(() =>
        {
            Dictionary<string, object?> parameters = Describe(transaction);
            parameters["fail_reason"] = $"{failure}";
            // Only the player's own cancelling is a refusal; failures without a platform error
            // count as "sale_fail" too. The reason then reads like
            // "PlatformPurchasingError:PaymentDeclined".
            Analytics.TrackGameEvent(failure.PlatformError == PlatformFailure.UserCancelled ? "sale_refuse" : "sale_fail", parameters);
        });
        store.PurchaseSuccessful += transaction => Report(() =>
        {
            // One purchase is sent under both keys, each time with parameters of its own. Without
            // a product the currency is "unknown" and the price 0, while the nominal price still
            // comes from the item.
            foreach (string key in new[] { "sale_success", "sale_confirmation_success" })
            {
                Analytics.TrackBusinessEvent(
                    transaction.Product?.CurrencyCode ?? "unknown",
                    transaction.Product?.Price ?? 0,
                    transaction.TransactionId ?? "",
                    key,
                    (double)transaction.Item.NominalPrice,
                    Describe(transaction));
            }

            Analytics.SetUserProperty("ltv", statistics.TotalSpentUsd);
            Analytics.SetUserProperty("lt_purchases", statistics.PurchasesMade.Count);
        });
    }

    private Dictionary<string, object?> Describe(string category, string reason = "default", string openType = "button") => new()
    {
        ["category"] = category,
        ["screen_name"] = "lobby_shop",
        ["reason"] = reason,
        ["open_type"] = openType,
        ["purchased_num"] = statistics.PurchasesMade.Count,
        ["user_ltv"] = statistics.TotalSpentUsd,
    };

    private Dictionary<string, object?> Describe(StoreTransaction transaction)
    {
        StoreItem item = transaction.Item;
        Dictionary<string, object?> parameters = transaction.IsRestored ? Describe(item.Category, "restore", "auto") : Describe(item.Category);
        parameters["product_id"] = item.InAppId;
        parameters["nominal_price"] = item.NominalPrice;
        parameters["offer_name"] = item.Id;
        if (item.LabelId is { } label)
        {
            parameters["label"] = label;
        }

        // Restored purchases carry no receipt. One of 130 characters is split into a body of 100
        // and a tail of 30; one of exactly 100 has no tail.
        if (transaction is { TransactionId: { } receipt, IsRestored: false })
        {
            parameters["receipt_id_body"] = receipt[..Math.Min(receipt.Length, LongestValue)];
            if (receipt.Length > LongestValue)
            {
                parameters["receipt_id_tail"] = receipt[LongestValue..];
            }
        }

        return parameters;
    }
}
