using Keystave.Configuration;
using Keystave.Modules;

namespace Brightloom.Framework.Http;

/// <summary>Knows which server serves what.</summary>
public interface IScopedHostProvider
{
    string GetHostFor(string scope);
}

/// <inheritdoc cref="IScopedHostProvider"/>
public sealed class ScopedHostProvider(IHostsConfig config) : IScopedHostProvider
{
    public string GetHostFor(string scope) =>
        (Find(scope) ?? Find("default"))?.Prod
        ?? throw new KeystaveException($"Hosts config error: provide entry for scope '{scope}' or default one");

    private HostEntry? Find(string scope) => Array.Find(config.Entries, entry => entry.Scopes.Contains(scope));
}

[Config("hosts", typeof(HostsConfig))]
public interface IHostsConfig
{
    HostEntry[] Entries { get; }
}

public sealed class HostsConfig : ConfigFile, IHostsConfig
{
    public HostEntry[] Entries { get; set; } = [];
}

/// <summary>A server and what it serves.</summary>
public sealed class HostEntry
{
    public string Dev { get; set; } = "";

    public string Prod { get; set; } = "";

    /// <summary>Names that clients ask for; "default" serves all others.</summary>
    public string[] Scopes { get; set; } = [];
}
