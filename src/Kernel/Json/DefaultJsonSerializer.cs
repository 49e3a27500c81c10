using Newtonsoft.Json;

namespace Keystave.Json;

/// <inheritdoc cref="IJsonSerializer"/>
internal sealed class DefaultJsonSerializer : IJsonSerializer
{
    public string Serialize<T>(T obj) => JsonConvert.SerializeObject(obj);

    public T? Deserialize<T>(string raw) => JsonConvert.DeserializeObject<T>(raw);
}
