/*
 * Checks two steps between configuration and shop: reading a price from JSON, and changing the
 * size of a currency pack by modifiers. The first uses the JSON converters registered in a lobby,
 * and the second fills a factory by hand. Both write their cases as short texts, which the tests
 * parse or produce.
 */
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Prices;
using Keystave.Configuration;
using Newtonsoft.Json;

namespace Brightloom.Vantra.Tests.Meta.Economy;

public sealed class PriceTests
{
    /// <summary>
    /// An unknown type is read as a price in a single currency, while a missing type gives no price
    /// at all. Names of currencies depend on case, so "gold" works and "Gold" is an error, as is a
    /// missing currency or amount.
    /// </summary>
    [Theory]
    [InlineData("""{ "type": "currency", "Currency": { "Name": "gems", "Amount": 50 } }""", "50 HardCurrency")]
    [InlineData("""{ "type": "an old one", "Currency": { "Name": "SoftCurrency", "Amount": 10 } }""", "10 SoftCurrency")]
    [InlineData("""{ "type": "alternateCurrency", "MainCurrency": { "Name": "gems", "Amount": 9 }, "AlternateCurrency": { "Name": "gold", "Amount": 900 } }""", "9 HardCurrency or 900 SoftCurrency")]
    [InlineData("""{ "type": "ad" }""", "an advert")]
    [InlineData("""{ "Currency": { "Name": "gold", "Amount": 10 } }""", "none")]
    [InlineData("""{ "type": "currency", "Currency": { "Name": "Gold", "Amount": 10 } }""", "error")]
    [InlineData("""{ "type": "currency" }""", "error")]
    [InlineData("""{ "type": "currency", "Currency": { "Name": "gems" } }""", "error")]
    public void Tables_name_prices(string json, string expected)
    {
        var lobby = new TestLobby();
        JsonConverter[] converters = [.. lobby.Resolve<IConfigsConfigurator>().Converters];

        Assert.Equal(expected, Read());

        string Read()
        {
            try
            {
                // Null covers both a config that was not made and one that makes no price.
                return JsonConvert.DeserializeObject<PriceConfig>(json, converters)?.CreatePrice() switch
                {
                    null => "none",
                    AdPrice { Metadata: null } => "an advert",
                    SingleCurrencyPrice price => Text(price.Currency),
                    AlternateCurrencyPrice price => $"{Text(price.Currency)} or {Text(price.Alternate)}",
                    var other => other.ToString()!,
                };
            }
            catch (Exception exception) when (exception is JsonException or KeyNotFoundException)
            {
                // Only these two kinds of exception count as a refusal. Another one fails the
                // test.
                return "error";
            }
        }
    }

    /// <summary>
    /// Values add up: 200 with 10 and 15 is 225. Once there is a value, the percentage does not
    /// count, so 200 with 5 and 50 per cent is 205. Fractions are cut, 16.5 to 16, a total stops at
    /// 0, and it may exceed the range of int.
    /// </summary>
    [Theory]
    [InlineData(200, "PerCent -25", 150, CurrencyModificationType.Discount)]
    [InlineData(200, "Value 10, Value 15", 225, CurrencyModificationType.Bonus)]
    [InlineData(15, "PerCent 10", 16, CurrencyModificationType.Bonus)]
    [InlineData(200, "Value -500", 0, CurrencyModificationType.Discount)]
    [InlineData(200, "Value 5, PerCent 50", 205, CurrencyModificationType.Bonus)]
    [InlineData(int.MaxValue, "PerCent 100", 2.0 * int.MaxValue, CurrencyModificationType.Bonus)]
    public void Discounts_and_bonuses_of_its_category_change_a_pack(int amount, string modifiers, double total, CurrencyModificationType type)
    {
        var packs = new CurrencyPackFactory();
        // Belongs to another category, so its 1000 must not show up in any total.
        packs.Register(new CurrencyPackModifier(CurrencyModifierType.Value, 1000, "another category"));
        foreach (string[] modifier in modifiers.Split(", ").Select(text => text.Split(' ')))
        {
            packs.Register(new CurrencyPackModifier(Enum.Parse<CurrencyModifierType>(modifier[0]), int.Parse(modifier[1]), "default"));
        }

        CurrencyPack pack = packs.GetPack(new CurrencyPackSummary(CurrencyExt.Of<SoftCurrency>(amount)));

        Assert.Equal((total, type), (pack.GetTotalValue().Amount.Value, pack.ModificationType));
    }

    /// <summary>
    /// Writes the name of the currency's type, which is why "gems" in a table comes out as
    /// HardCurrency.
    /// </summary>
    private static string Text(CurrencyPackSummary summary) => $"{summary.BaseAmount} {summary.CurrencyType.Name}";
}
