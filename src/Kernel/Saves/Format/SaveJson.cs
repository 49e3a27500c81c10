using Keystave.Json;
using Keystave.Modules;
using Newtonsoft.Json.Converters;
using Newtonsoft.Json.Serialization;
using Newtonsoft.Json;

namespace Keystave.Saves.Format;

/// <summary>How records are written as JSON. Modules with data of their own kind add converters when they are launched.</summary>
public interface ISaveJson
{
    void AddConverter(JsonConverter converter);

    JsonSerializer CreateSerializer();
}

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

/// <summary>
/// Limits the types that a save can name to the modules' own. Writing is as strict as reading: better an error during
/// development than a save that nobody can read.
/// </summary>
internal sealed class SaveTypeBinder : ISerializationBinder
{
    private Dictionary<string, Type>? types;

    private Dictionary<string, Type> Known => types ??= Types.CachedTypes
        .Where(type => !type.IsAbstract && !type.IsGenericTypeDefinition)
        .GroupBy(type => type.FullName!)
        .ToDictionary(group => group.Key, group => group.First());

    public void BindToName(Type serializedType, out string? assemblyName, out string? typeName)
    {
        assemblyName = serializedType.Assembly.GetName().Name;
        typeName = Known.ContainsKey(serializedType.FullName!) ? serializedType.FullName : throw new JsonSerializationException(
            $"A save can't name the type {serializedType}. Declare the member with this type, or use one of a module's own classes.");
    }

    public Type BindToType(string? assemblyName, string typeName) =>
        Known.GetValueOrDefault(typeName) ?? throw new JsonSerializationException($"The save names an unknown type, {typeName}.");
}
