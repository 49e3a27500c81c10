using Keystave.Json;
using Newtonsoft.Json;

namespace Keystave.Configuration.Formats;

/// <summary>A JSON object whose members are the properties of the configuration, and the metadata beside them.</summary>
internal sealed class JsonFormat(IConfigsConfigurator configurator) : IConfigFormat
{
    private static readonly JsonSerializerSettings Plain = new();

    // Made for the first text: by then every module has registered its converters, and each is told about the others.
    private JsonSerializerSettings? settings;

    public bool CanRead(string text) => text.AsSpan().TrimStart() is ['{', ..];

    public void ReadMetadata(ConfigFile metadata, string text) => Fill(metadata, text, Plain);

    public void Fill(ConfigFile config, string text) => Fill(config, text, settings ??= MakeSettings());

    private static void Fill(ConfigFile config, string text, JsonSerializerSettings settings)
    {
        try
        {
            JsonConvert.PopulateObject(text, config, settings);
        }
        catch (JsonReaderException error)
        {
            throw Locate(error, error.LineNumber, error.Path);
        }
        catch (JsonSerializationException error)
        {
            throw Locate(error, error.LineNumber, error.Path);
        }
    }

    private static ConfigTextException Locate(JsonException error, int line, string? path)
    {
        // The library ends its messages with the same place, which would be wrong in a section of a longer text.
        int end = error.Message.IndexOf(" Path '", StringComparison.Ordinal);
        return new ConfigTextException(line, string.IsNullOrEmpty(path) ? null : path, end < 0 ? error.Message : error.Message[..end], error);
    }

    private JsonSerializerSettings MakeSettings()
    {
        var made = new JsonSerializerSettings
        {
            ContractResolver = CollectionsResolver.Instance,
            Converters = [.. configurator.Converters],
            CheckAdditionalContent = true,
        };
        IJsonSerializerInitializable.InitAll(made);

        return made;
    }
}
