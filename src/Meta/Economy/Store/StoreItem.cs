namespace Brightloom.Vantra.Meta.Economy.Store;

/// <summary>Something that is sold for real money.</summary>
/// <param name="id">Its name in the game and in saves: never changed once released.</param>
/// <param name="inAppId">What the till calls it. The price in dollars stands at the end: "gems_pack_4.99".</param>
public abstract class StoreItem(string id, string inAppId)
{
    public string Id => id;

    public string InAppId => inAppId;

    public abstract IReadOnlyList<Reward> Content { get; }
}

/// <summary>Puts its offers into the catalogue of the store. Every service bound to this is asked once, when the game starts.</summary>
public interface IStoreItemsProvider
{
    IEnumerable<StoreItem> PrepareStoreItems();
}
