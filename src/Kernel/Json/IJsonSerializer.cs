namespace Keystave.Json;

/// <summary>Turns plain objects into JSON text and back.</summary>
public interface IJsonSerializer
{
    string Serialize<T>(T obj);

    T? Deserialize<T>(string raw);
}
