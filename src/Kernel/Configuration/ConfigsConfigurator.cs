using Keystave.Configuration.Fetch;
using Newtonsoft.Json;

namespace Keystave.Configuration;

/// <inheritdoc cref="IConfigsConfigurator"/>
internal sealed class ConfigsConfigurator : IConfigsConfigurator
{
    private readonly List<JsonConverter> converters = [];

    public IReadOnlyList<JsonConverter> Converters => converters;

    public IConfigsFetcher? RemoteFetcher { get; private set; }

    public void RegisterConverter(JsonConverter converter) => converters.Add(converter);

    public void RegisterRemoteFetcher(IConfigsFetcher fetcher) => RemoteFetcher = fetcher;
}
