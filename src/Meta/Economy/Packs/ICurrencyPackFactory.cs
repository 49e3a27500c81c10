namespace Brightloom.Vantra.Meta.Economy.Packs;

/// <summary>Says what a price or a reward comes to at the moment.</summary>
public interface ICurrencyPackFactory
{
    /// <summary>With all registered modifiers of its categories.</summary>
    CurrencyPack GetPack(CurrencyPackSummary summary);
}
