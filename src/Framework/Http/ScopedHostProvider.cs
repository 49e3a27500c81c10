using Keystave.Modules;

namespace Brightloom.Framework.Http;

/// <inheritdoc cref="IScopedHostProvider"/>
public sealed class ScopedHostProvider(IHostsConfig config) : IScopedHostProvider
{
    public string GetHostFor(string scope) =>
        (Find(scope) ?? Find("default"))?.Prod
        ?? throw new KeystaveException($"Hosts config error: provide entry for scope '{scope}' or default one");

    private HostEntry? Find(string scope) => Array.Find(config.Entries, entry => entry.Scopes.Contains(scope));
}
