/*
 * Holds a currency reward as configs write it, filled through its JSON properties or the
 * constructor with name and amount, and turns it into the reward itself.
 */
using Newtonsoft.Json;

namespace Brightloom.Vantra.Meta.Economy.Packs;

[RewardConfig("Currency")]
public sealed class CurrencyPackRewardConfig : RewardConfig
{
    public CurrencyPackRewardConfig()
    {
    }

    [CsvConfigConstructor]
    public CurrencyPackRewardConfig(string currencyName, int amount) => (CurrencyName, Amount) = (currencyName, amount);

    [JsonProperty("categories")]
    public string[] Categories { get; init; } = [];

    /// <summary>Or its alias.</summary>
    [JsonProperty("currencyName")]
    public string CurrencyName { get; init; } = "";

    [JsonProperty("amount")]
    public int Amount { get; init; }

    /// <summary>The short way to write a single one of <see cref="Categories"/>.</summary>
    [JsonProperty("category")]
    public string? Category { get; init; }

    [JsonProperty("isRefund")]
    public bool IsRefund { get; init; }

    public override Reward CreateReward()
    {
        // A single Category is used only while Categories is empty; with neither, the summary
        // takes the default category.
        string[] categories = Categories.Length > 0 || string.IsNullOrEmpty(Category) ? Categories : [Category];
        // The name is looked up in CurrencyExt.Factory, which must be set by then; an unknown one
        // throws.
        return new CurrencyPackReward(new CurrencyPackSummary(CurrencyExt.Of(Amount, CurrencyName), categories), IsRefund);
    }
}
