using Newtonsoft.Json;

namespace Brightloom.Framework.Analytics.Attribution;

/// <summary>
/// Takes the answers of the attribution service. What it says about the player goes to the other trackers and into no log,
/// and links that it sends are never opened.
/// </summary>
public sealed class AttributionCallbacks(IAnalytics analytics)
{
    private bool conversionDataReceived;

    /// <summary>With the text as it came.</summary>
    public event Action<string>? ConversionDataReceived;

    /// <summary>With the service's reason.</summary>
    public event Action<string>? ConversionDataReceiveFailed;

    /// <summary>Where the player came from, as JSON; only the first answer of a run counts.</summary>
    public void OnConversionData(string json)
    {
        if (conversionDataReceived || json.Length == 0)
        {
            return;
        }

        conversionDataReceived = true;
        AttributionConversionModel data = Read(json);
        bool isOrganic = data.Status == "Organic";
        var parameters = new Dictionary<string, object?>();
        foreach ((string key, string? value) in new[]
        {
            ("attr_media_source", data.MediaSource),
            ("attr_media_campaign", data.Campaign),
            ("attr_media_adset", data.AdSet),
            ("attr_sub1", data.Sub),
            ("attr_sub2", data.Sub2),
            ("attr_sub3", data.Sub3),
            ("attr_sub4", data.Sub4),
        })
        {
            string text = isOrganic ? "Organic" : string.IsNullOrEmpty(value) ? "None" : value;
            analytics.SetUserProperty(key, text);
            parameters.Add(key, text);
        }

        analytics.TrackGameEvent("attr_initiated", parameters);
        ConversionDataReceived.Raise(json);
    }

    public void OnConversionDataFailed(string error)
    {
        Log.Warning($"The attribution service has no conversion data: {error}");
        ConversionDataReceiveFailed.Raise(error);
    }

    private static AttributionConversionModel Read(string json)
    {
        try
        {
            return JsonConvert.DeserializeObject<AttributionConversionModel>(json) ?? new();
        }
        catch (JsonException)
        {
            Log.Warning("The attribution service sent conversion data that can't be read.");
            return new();
        }
    }
}

/// <summary>Where a player came from, as the attribution service tells it.</summary>
internal sealed record AttributionConversionModel
{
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
