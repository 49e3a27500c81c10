using System.Globalization;

namespace Brightloom.Vantra.Meta.Economy.Store;

/// <summary>Something that is sold for real money.</summary>
/// <param name="id">Its name in the game and in saves: never changed once released.</param>
/// <param name="inAppId">What the till calls it. The price in dollars stands at the end: "gems_pack_4.99".</param>
public abstract class StoreItem(string id, string inAppId)
{
    /// <summary>The <see cref="Category"/> of what each player buys once.</summary>
    protected const string ExclusiveOffer = "exclusive_offer";

    public string Id => id;

    public string InAppId => inAppId;

    /// <summary>In US dollars, for statistics; the player pays what the platform asks.</summary>
    public decimal NominalPrice { get; } = ParseNominalPrice(inAppId);

    /// <summary>In reports; by itself "gems_pack".</summary>
    public virtual string Category => string.Join('_', inAppId.Split('_').Take(2));

    /// <summary>Of the badge with which it is offered.</summary>
    public virtual string? LabelId => null;

    public abstract IReadOnlyList<Reward> Content { get; }

    private static decimal ParseNominalPrice(string inAppId)
    {
        if (decimal.TryParse(inAppId.AsSpan(inAppId.LastIndexOf('_') + 1), NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out decimal price))
        {
            return price;
        }

        Log.Error($"{inAppId} doesn't end in its price: call it \"{inAppId}_4.99\".");
        return 0;
    }
}

/// <summary>Puts its offers into the catalogue of the store. Every service bound to this is asked once, when the game starts.</summary>
public interface IStoreItemsProvider
{
    IEnumerable<StoreItem> PrepareStoreItems();
}
