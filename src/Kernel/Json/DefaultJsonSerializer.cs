using Newtonsoft.Json;

namespace Keystave.Json;

/// <inheritdoc cref="IJsonSerializer"/>
internal sealed class DefaultJsonSerializer : IJsonSerializer
{
    private static readonly JsonSerializerSettings Settings = new() { ContractResolver = CollectionsResolver.Instance };

    public string Serialize<T>(T obj) => JsonConvert.SerializeObject(obj, Settings);

    public T? Deserialize<T>(string raw) => JsonConvert.DeserializeObject<T>(raw, Settings);
}
