using Keystave.Modules;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json;

namespace Keystave.Json;

/// <summary>Base of the markers that give the classes of a family of records their ids in JSON, one marker for each family.</summary>
public abstract class IdAttribute(string id) : KeystaveAttribute
{
    public string Id { get; } = id;
}

/// <summary>
/// Reads and writes a family of records whose class is chosen by the member "type". Only classes that carry the family's
/// marker can be made, whatever a text says. A member with the default value of its type isn't written: a class of the
/// family must not begin with another one, or a stored 0 would come back as that.
/// </summary>
/// <typeparam name="TAttr">The family's marker with the id.</typeparam>
/// <typeparam name="T">The family's base class.</typeparam>
public abstract class AttributedObjectsConverter<TAttr, T> : JsonConverter, IJsonSerializerInitializable
    where TAttr : IdAttribute
{
    private const string TypeKey = "type";

    private readonly List<(TAttr Attribute, Type Type)> attributes = [.. Types.AnnotatedWith<TAttr>()];
    private JsonSerializer cachedSerializer = MembersSerializer([]);

    public void Init(JsonSerializerSettings settings) =>
        cachedSerializer = MembersSerializer(settings.Converters.Where(converter => converter != this));

    public override bool CanConvert(Type objectType) => objectType.IsAssignableTo(typeof(T));

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        JObject json = JObject.FromObject(value!, cachedSerializer);
        if (attributes.Find(pair => pair.Type == value!.GetType()).Attribute is { } attribute)
        {
            json[TypeKey] = attribute.Id;
        }

        // Without converters: they have already seen the members.
        json.WriteTo(writer);
    }

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null)
        {
            return null;
        }

        var json = JObject.Load(reader);
        if (!json.TryGetValue(TypeKey, out JToken? id))
        {
            return null;
        }

        if (id.Type != JTokenType.String)
        {
            throw new JsonSerializationException($"{typeof(T).Name}: \"{TypeKey}\" is {id} but must be a text.");
        }

        Type? type = attributes.Find(pair => pair.Attribute.Id == (string)id!).Type ?? DefaultType();
        return type is null ? null : json.ToObject(type, cachedSerializer);
    }

    /// <summary>The class for an id that no class has; null leaves the record out.</summary>
    protected virtual Type? DefaultType() => null;

    /// <summary>For what is inside a record. Without this converter itself, which would call itself for ever.</summary>
    private static JsonSerializer MembersSerializer(IEnumerable<JsonConverter> converters) =>
        JsonSerializer.Create(new JsonSerializerSettings
        {
            ContractResolver = CollectionsResolver.Instance,
            Converters = [.. converters],
            DefaultValueHandling = DefaultValueHandling.Ignore,
        });
}

/// <summary>A converter that needs the others. Whoever makes settings ends with <see cref="InitAll"/>.</summary>
public interface IJsonSerializerInitializable
{
    void Init(JsonSerializerSettings settings);

    /// <summary>Shows each converter of the finished settings the others.</summary>
    static void InitAll(JsonSerializerSettings settings)
    {
        foreach (IJsonSerializerInitializable converter in settings.Converters.OfType<IJsonSerializerInitializable>())
        {
            converter.Init(settings);
        }
    }
}
