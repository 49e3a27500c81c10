namespace Keystave.Configuration.Fetch;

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
