namespace Keystave.Configuration;

/// <summary>The configurations that took effect in this run, in the order in which they were read.</summary>
public interface IConfigsRegistry
{
    IReadOnlyList<ConfigFile> AllConfigs { get; }

    void Register(ConfigFile config);
}
