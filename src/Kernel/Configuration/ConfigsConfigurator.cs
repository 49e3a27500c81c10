using Keystave.Configuration.Fetch;
using Keystave.Json;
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

    /// <summary>For those who read where no launcher has run.</summary>
    public static ConfigsConfigurator WithConvertersAmong(IEnumerable<Type> types)
    {
        var configurator = new ConfigsConfigurator();
        foreach (Type type in types)
        {
            if (type.IsAssignableTo(typeof(IJsonSerializerInitializable)) && type is { IsClass: true, IsAbstract: false, IsGenericType: false })
            {
                configurator.RegisterConverter((JsonConverter)Activator.CreateInstance(type)!);
            }
        }

        return configurator;
    }

    public void RegisterConverter(JsonConverter converter) => converters.Add(converter);

    public void RegisterRemoteFetcher(IConfigsFetcher fetcher) => RemoteFetcher = fetcher;
}
