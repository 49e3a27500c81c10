/*
 * Holds the attribution service's JSON answer as nullable text, which AttributionCallbacks turns
 * into user properties and one event.
 */
using Newtonsoft.Json;

namespace Brightloom.Framework.Analytics.Attribution;

/// <summary>Where a player came from, as the attribution service tells it.</summary>
internal sealed record AttributionConversionModel
{
    /// <summary>
    /// Compared with the exact text "Organic"; on a match that word replaces all seven values
    /// below.
    /// </summary>
    [JsonProperty("attr_status")]
    public string? Status { get; init; }

    [JsonProperty("media_source")]
    public string? MediaSource { get; init; }

    [JsonProperty("campaign")]
    public string? Campaign { get; init; }

    [JsonProperty("adset")]
    public string? AdSet { get; init; }

    [JsonProperty("attr_sub1")]
    public string? Sub { get; init; }

    [JsonProperty("attr_sub2")]
    public string? Sub2 { get; init; }

    [JsonProperty("attr_sub3")]
    public string? Sub3 { get; init; }

    [JsonProperty("attr_sub4")]
    public string? Sub4 { get; init; }
}
