using Brightloom.Engine.Resources;
using Newtonsoft.Json;

namespace Keystave.Json;

/// <summary>Turns plain objects into JSON text and back.</summary>
public interface IJsonSerializer
{
    string Serialize<T>(T obj);

    T? Deserialize<T>(string raw);
}

/// <inheritdoc cref="IJsonSerializer"/>
internal sealed class DefaultJsonSerializer : IJsonSerializer
{
    private static readonly JsonSerializerSettings Settings = new() { ContractResolver = CollectionsResolver.Instance };

    public string Serialize<T>(T obj) => JsonConvert.SerializeObject(obj, Settings);

    public T? Deserialize<T>(string raw) => JsonConvert.DeserializeObject<T>(raw, Settings);
}

/// <summary>Objects in the preferences.</summary>
internal static class PreferencesJson
{
    /// <summary>The stored object, or a new one when there is none or it is damaged: a bad entry must not stop every start.</summary>
    public static T ReadRecord<T>(this Preferences preferences, string key, IJsonSerializer serializer)
        where T : class, new()
    {
        try
        {
            return serializer.Deserialize<T>(preferences.GetText(key)) ?? new T();
        }
        catch (JsonException error)
        {
            Log.Exception(error, $"The preference \"{key}\" starts anew");
            return new T();
        }
    }
}
