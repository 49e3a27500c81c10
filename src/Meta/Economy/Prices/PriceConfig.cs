namespace Brightloom.Vantra.Meta.Economy.Prices;

/// <summary>A price as it stands in a table: <c>{ "type": "currency", "Currency": { "Name": "gems", "Amount": 50 } }</c>.</summary>
public abstract class PriceConfig
{
    public abstract IPrice CreatePrice();
}
