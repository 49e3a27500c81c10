using Keystave.Json;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Keystave.Saves.Format;

/// <inheritdoc cref="ISaveJson"/>
internal sealed class SaveJson : ISaveJson
{
    private readonly List<JsonConverter> extraConverters = [];

    public void AddConverter(JsonConverter converter) => extraConverters.Add(converter);

    public JsonSerializer CreateSerializer()
    {
        var settings = new JsonSerializerSettings
        {
            ContractResolver = CollectionsResolver.Instance,
            NullValueHandling = NullValueHandling.Ignore,
            TypeNameHandling = TypeNameHandling.Auto,
            SerializationBinder = new SaveTypeBinder(),
            Converters = [new StringEnumConverter(), .. extraConverters],
        };
        IJsonSerializerInitializable.InitAll(settings);

        return JsonSerializer.Create(settings);
    }
}
