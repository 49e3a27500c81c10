using Brightloom.Engine;
using Brightloom.Engine.Resources;
using Newtonsoft.Json;

namespace Keystave.Json;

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
