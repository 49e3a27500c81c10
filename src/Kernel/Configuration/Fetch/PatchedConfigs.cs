using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Keystave.Configuration.Fetch;

/// <summary>
/// The texts of a source with its patches applied. A patch is a text with a key "patch_..." that replaces single members
/// of JSON configurations, <c>{ "energy": { "Max": 40 } }</c>, so that an A/B test needn't repeat a whole file.
/// </summary>
internal sealed class PatchedConfigs
{
    // Dates stay the texts they are; the library would write them in another form.
    private static readonly JsonSerializerSettings AsWritten = new() { DateParseHandling = DateParseHandling.None };

    private readonly IConfigsFetcher fetcher;
    private readonly Dictionary<string, JObject> patches = [];

    public PatchedConfigs(IConfigsFetcher fetcher)
    {
        this.fetcher = fetcher;
        Keys = [.. fetcher.GetKeys()];
        foreach (string key in Keys.Where(key => key.StartsWith("patch_", StringComparison.Ordinal)).Order(StringComparer.Ordinal))
        {
            Collect(key, ReadPatch(key));
        }
    }

    public IReadOnlyList<string> Keys { get; }

    /// <summary>Null when the key has no text, or none any more.</summary>
    public string? Find(string key)
    {
        string? text = fetcher.HasKey(key) ? fetcher.GetValue(key) : null;
        if (text is null || !patches.TryGetValue(key, out JObject? patch))
        {
            return text;
        }

        try
        {
            return Replace(Parse(text), patch);
        }
        catch (JsonException error)
        {
            Log.Exception(error, $"The patch of \"{key}\" is left out, as it is no JSON object");
            patches.Remove(key);
            return text;
        }
    }

    /// <summary>
    /// Gives up what made a text that can't be read: first its patch, then the text itself. False when there is nothing
    /// else to try.
    /// </summary>
    public bool Reject(string key) => patches.Remove(key) || fetcher.Reject(key);

    private static JObject Parse(string text) => JsonConvert.DeserializeObject<JObject>(text, AsWritten) ?? [];

    private static string Replace(JObject config, JObject patch)
    {
        foreach ((string name, JToken? value) in patch)
        {
            if (config.ContainsKey(name))
            {
                config[name] = value;
            }
        }

        return config.ToString();
    }

    private JObject ReadPatch(string key)
    {
        while (fetcher.HasKey(key))
        {
            try
            {
                return Parse(fetcher.GetValue(key));
            }
            catch (JsonException error)
            {
                Log.Exception(error, $"The patch \"{key}\" can't be read");
                if (!fetcher.Reject(key))
                {
                    throw;
                }
            }
        }

        return [];
    }

    private void Collect(string patchKey, JObject patch)
    {
        foreach ((string name, JToken? value) in patch)
        {
            if (value is JObject members)
            {
                patches[name] = members;
            }
            else if (name is not (ConfigFileField.Apply or ConfigFileField.AbTestName or ConfigFileField.AbTestVariant))
            {
                Log.Error($"Wrong patch inside of {patchKey}! Property {name} must be object, skipping");
            }
        }
    }
}
