using System.Reflection;
using Keystave.Modules;

namespace Keystave.Configuration;

/// <summary>
/// Declares a configuration: the interface it stands on is filled from the file resources/Configs/KEY and injected like
/// any service. Whoever declares one lands its file in the same change: without it the game doesn't start.
/// </summary>
/// <example><c>[Config("energy", typeof(EnergyConfig))] public interface IEnergyConfig</c></example>
/// <param name="key">Name of the file without its ending; for a multi configuration what the names begin with, then "*".</param>
/// <param name="implementedBy">A <see cref="ConfigFile"/>, a <see cref="TableConfigFile{T}"/> or a <see cref="CompoundConfig"/>.</param>
[AttributeUsage(AttributeTargets.Interface)]
public sealed class ConfigAttribute(string key, Type implementedBy) : KeystaveAttribute
{
    public string Key { get; } = key;

    public Type ImplementedBy { get; } = implementedBy;

    /// <summary>Never from the remote service: it is needed before that has answered.</summary>
    public bool LocalOnly { get; init; }

    /// <summary>Any number of files, reached through <see cref="IMultiConfig{T}"/>.</summary>
    public bool IsMultiConfig { get; init; }

    /// <summary>A multi configuration that may have no file at all.</summary>
    public bool IsOptional { get; init; }
}

/// <summary>One declared configuration.</summary>
/// <param name="Key">Of a multi configuration only what the keys of its files begin with.</param>
internal sealed record ConfigMeta(string Key, Type InterfaceType, Type ImplementationType, bool LocalOnly, bool IsMultiConfig, bool IsOptional)
{
    /// <summary>What this configuration is injected as.</summary>
    public Type ServiceType => IsMultiConfig ? typeof(IMultiConfig<>).MakeGenericType(InterfaceType) : InterfaceType;

    /// <summary>All that the modules of this run declare.</summary>
    public static IEnumerable<ConfigMeta> FindAll() =>
        Types.AnnotatedWith<ConfigAttribute>().Select(pair => Of(pair.Attribute, pair.Type));

    /// <param name="type">The interface that declares the configuration.</param>
    public static ConfigMeta Of(Type type) => Of(
        type.GetCustomAttribute<ConfigAttribute>()
            ?? throw new ArgumentException($"type {type} must be annotated with {nameof(ConfigAttribute)} attribute"),
        type);

    public KeystaveException Missing() => new(IsMultiConfig
        ? $"Can not find any config prefixed with '{Key}' to create MultiConfig of {InterfaceType.FullName}. Add config file or mark it with IsOptional property"
        : $"Can not find requested config '{Key}' for type {InterfaceType.FullName}. Put it into the folder Configs/");

    public bool Includes(string key) => IsMultiConfig ? key.StartsWith(Key, StringComparison.Ordinal) : key == Key;

    private static ConfigMeta Of(ConfigAttribute config, Type type)
    {
        if (config.IsMultiConfig && config.Key.IndexOf('*') != config.Key.Length - 1)
        {
            throw new KeystaveException(
                $"MultiConfig {type.FullName} key '{config.Key}' must end with singular '*' to be correctly processed");
        }

        if (!config.ImplementedBy.IsAssignableTo(typeof(ConfigFile)))
        {
            throw new KeystaveException(
                $"Configuration file for config {config.Key} ({config.ImplementedBy.Name}) must be a inheritor of ConfigFile class to work correctly with A/B tests");
        }

        string key = config.IsMultiConfig ? config.Key[..^1] : config.Key;
        return new ConfigMeta(key, type, config.ImplementedBy, config.LocalOnly, config.IsMultiConfig, config.IsOptional);
    }
}
