using Keystave.Modules;

namespace Keystave.Configuration;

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
