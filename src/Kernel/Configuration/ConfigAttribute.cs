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
