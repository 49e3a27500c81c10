namespace Brightloom.Vantra.Meta.Storefront.GoldPacks;

public interface IGoldPackOffersProvider
{
    /// <summary>They hold more the further the player has come.</summary>
    IReadOnlyList<GoldPackOffer> GetCurrentOffers();
}
