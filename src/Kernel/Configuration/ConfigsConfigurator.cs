using Keystave.Configuration.Fetch;
using Newtonsoft.Json;

namespace Keystave.Configuration;

/// <summary>What other modules add to the reading of configurations. Their launchers call it, before the first file is read.</summary>
public interface IConfigsConfigurator
{
    IReadOnlyList<JsonConverter> Converters { get; }

    /// <summary>Null when the game is to use its own files only.</summary>
    IConfigsFetcher? RemoteFetcher { get; }

    /// <summary>For records whose class the text chooses, such as rewards and prices.</summary>
    void RegisterConverter(JsonConverter converter);

    void RegisterRemoteFetcher(IConfigsFetcher fetcher);
}

/// <inheritdoc cref="IConfigsConfigurator"/>
internal sealed class ConfigsConfigurator : IConfigsConfigurator
{
    private readonly List<JsonConverter> converters = [];

    public IReadOnlyList<JsonConverter> Converters => converters;

    public IConfigsFetcher? RemoteFetcher { get; private set; }

    public void RegisterConverter(JsonConverter converter) => converters.Add(converter);

    public void RegisterRemoteFetcher(IConfigsFetcher fetcher) => RemoteFetcher = fetcher;
}
