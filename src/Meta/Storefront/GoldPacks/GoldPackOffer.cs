namespace Brightloom.Vantra.Meta.Storefront.GoldPacks;

/// <summary>A gold pack as this player can have it now.</summary>
public sealed record GoldPackOffer(GoldPackConfig Pack, int GoldAmount) : ILoggablePurchasable
{
    public string PurchasableId => Pack.Id;

    public CurrencyPackReward Reward => new(new CurrencyPackSummary(CurrencyExt.Of<SoftCurrency>(GoldAmount)));
}
