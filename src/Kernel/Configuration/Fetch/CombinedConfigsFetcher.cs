using Keystave.Configuration.Formats;
using Keystave.Modules;

namespace Keystave.Configuration.Fetch;

/// <summary>
/// Decides for each key which text the game uses: the remote one when its own <see cref="ApplyMode"/> allows that, else
/// one kept from an earlier run, else the one that ships with the game.
/// </summary>
internal sealed class CombinedConfigsFetcher(
    LocalResourcesFetcher local,
    IConfigsConfigurator configurator,
    IFeatureSet features,
    AppliedConfigs applied,
    ApplyRules rules,
    ConfigReader reader,
    IVersionProvider version,
    IReadOnlyList<IABTestsReporter> reporters) : IConfigsFetcher
{
    /// <summary>Texts that take the place of the shipped ones.</summary>
    private readonly Dictionary<string, string> overrides = [];
    private IConfigsFetcher? remote;

    public void StartFetching(TimeSpan fetchLimitTime)
    {
        remote = features.GetFeature<RemoteConfigsFeature>() is { IsSuspended: true } ? null : configurator.RemoteFetcher;
        local.StartFetching(fetchLimitTime);
        remote?.StartFetching(fetchLimitTime);
    }

    public async Task StopFetchingAndApply()
    {
        foreach ((string key, string text) in applied.For(version.FullVersion))
        {
            overrides[key] = text;
        }

        if (remote is not null)
        {
            await remote.StopFetchingAndApply();
            foreach (string key in remote.GetKeys())
            {
                ApplyRemote(key, remote.GetValue(key));
            }
        }
    }

    public IReadOnlyCollection<string> GetKeys() => [.. overrides.Keys.Union(local.GetKeys())];

    public string GetValue(string key) => overrides.GetValueOrDefault(key) ?? local.GetValue(key);

    public bool HasKey(string key) => overrides.ContainsKey(key) || local.HasKey(key);

    public bool Reject(string key)
    {
        remote?.Reject(key);
        applied.Forget(key);
        return overrides.Remove(key);
    }

    private void ApplyRemote(string key, string text)
    {
        if (text.Length == 0)
        {
            return;
        }

        ConfigFile metadata;
        try
        {
            metadata = reader.ReadMetadata(text);
        }
        catch (ConfigTextException error)
        {
            Log.Exception(error, $"The remote configuration \"{key}\" is left out");
            remote?.Reject(key);
            return;
        }

        ApplyRule rule = rules.For(metadata.Apply, key);
        if (!rule.Applies)
        {
            return;
        }

        overrides[key] = text;
        if (metadata.HasActivationEvent)
        {
            foreach (IABTestsReporter reporter in reporters)
            {
                reporter.ReportTestActivation(metadata);
            }
        }

        if (rule.IsKept)
        {
            applied.Store(key, text, version.FullVersion, rule.OutlivesVersion ? metadata.CacheUntil : null);
        }
    }
}

/// <summary>The section "configuration" of the build's settings.</summary>
[InstallWithId("configuration")]
public sealed class ConfigurationSettings : IAppSettingsSection
{
    /// <summary>How long the launch waits for the remote service at most.</summary>
    public float TimeoutSeconds { get; set; }
}

/// <summary>While it is suspended the remote service isn't asked.</summary>
[AppFeature]
public sealed class RemoteConfigsFeature : AppFeature
{
    public override string Id => "remote.configs";

    public override bool SupportsSuspension => true;

    public override bool IsReadAtStartOnly => true;
}
