using Brightloom.Engine.Resources;
using Keystave.Json;

namespace Keystave.Configuration.Fetch;

/// <summary>The remote texts that are kept for later runs, in the preference "applied.configs".</summary>
internal sealed class AppliedConfigs
{
    private const string Preference = "applied.configs";

    private readonly Preferences preferences;
    private readonly IJsonSerializer serializer;
    private readonly List<AppliedConfigData> entries;

    public AppliedConfigs(Preferences preferences, IJsonSerializer serializer)
    {
        this.preferences = preferences;
        this.serializer = serializer;
        entries = preferences.ReadRecord<Stored>(Preference, serializer).Configs;
    }

    /// <summary>All texts that hold for a version.</summary>
    public IEnumerable<(string Key, string Text)> For(string version) =>
        entries.Where(entry => entry.IsValidFor(version)).Select(entry => (entry.Key, entry.GetValue()));

    public bool Has(string key, string version) => entries.Exists(entry => entry.Key == key && entry.IsValidFor(version));

    /// <summary>Keeps a text in the place of the one before.</summary>
    /// <param name="limitVersion">Until then it holds for later versions too.</param>
    public void Store(string key, string value, string version, string? limitVersion)
    {
        // The time to clear away what no later version will ask for.
        entries.RemoveAll(entry => entry.Key == key || !entry.IsValidFor(version));
        entries.Add(AppliedConfigData.Of(version, key, value, limitVersion));
        Save();
    }

    public void Forget(string key)
    {
        if (entries.RemoveAll(entry => entry.Key == key) > 0)
        {
            Save();
        }
    }

    private void Save() => preferences.Set(Preference, serializer.Serialize(new Stored { Configs = entries }));

    private sealed class Stored
    {
        public List<AppliedConfigData> Configs { get; init; } = [];
    }
}

/// <summary>One remote text as it is stored.</summary>
/// <param name="Version">The version of the game that received it.</param>
/// <param name="Value">With "&lt;BR&gt;" for every line break.</param>
internal sealed record AppliedConfigData(string Version, string Key, string Value, string? CacheUntilVersion)
{
    private const string Break = "<BR>";

    public static AppliedConfigData Of(string version, string key, string text, string? cacheUntilVersion) =>
        new(version, key, text.Replace("\n", Break), cacheUntilVersion);

    public string GetValue() => Value.Replace(Break, "\n");

    /// <summary>A limit that is no version counts as none.</summary>
    public bool IsValidFor(string version) => Version == version
        || (System.Version.TryParse(CacheUntilVersion, out Version? limit) && limit > System.Version.Parse(version));
}
