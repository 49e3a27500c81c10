using Newtonsoft.Json;

namespace Brightloom.Vantra.Meta.Economy.Accounts;

/// <summary>One currency in the save; parts of a coin are not kept.</summary>
public sealed class AccountSaveModel
{
    /// <summary>Its name; an alias is understood, too.</summary>
    [JsonProperty("currency")]
    public string? Currency { get; set; }

    [JsonProperty("amountFree")]
    public long AmountFree { get; set; }

    [JsonProperty("spentFree")]
    public long SpentFree { get; set; }

    [JsonProperty("amountPaid")]
    public long AmountPaid { get; set; }

    [JsonProperty("spentPaid")]
    public long SpentPaid { get; set; }

    /// <summary>For people who look into a save.</summary>
    public long Amount => AmountFree + AmountPaid;
}
