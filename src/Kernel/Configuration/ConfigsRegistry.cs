/*
 * Keeps a plain list in order of registration; an object registered twice is listed twice.
 */
namespace Keystave.Configuration;

/// <inheritdoc cref="IConfigsRegistry"/>
internal sealed class ConfigsRegistry : IConfigsRegistry
{
    private readonly List<ConfigFile> configs = [];

    public IReadOnlyList<ConfigFile> AllConfigs => configs;

    public void Register(ConfigFile config) => configs.Add(config);
}
