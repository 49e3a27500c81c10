using Keystave.Modules;

namespace Keystave.Configuration;

/// <summary>All configurations of one kind, by the part of their file names that differs: "3" for "ep_3" of "ep_*".</summary>
public interface IMultiConfig<T>
    where T : class
{
    /// <summary>Null when there is no such file.</summary>
    T? GetById(string id);

    IReadOnlyCollection<T> GetAll();

    IReadOnlyDictionary<string, T> GetAllWithKeys();
}

/// <inheritdoc cref="IMultiConfig{T}"/>
internal sealed class MultiConfig<T> : MultiConfig, IMultiConfig<T>
    where T : class
{
    private readonly Dictionary<string, T> entries = [];

    public T? GetById(string id) => entries.GetValueOrDefault(id);

    public IReadOnlyCollection<T> GetAll() => entries.Values;

    public IReadOnlyDictionary<string, T> GetAllWithKeys() => entries;

    public override void Add(string id, ConfigFile config) => entries[id] = config as T ?? throw new KeystaveException(
        $"Config type {config.GetType().FullName} must implement interface {typeof(T).FullName} to be used in MultiConfig");
}

/// <summary>Collects the entries of a multi configuration, whatever their interface.</summary>
internal abstract class MultiConfig
{
    public abstract void Add(string id, ConfigFile config);
}
