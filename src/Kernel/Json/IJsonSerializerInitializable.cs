using Newtonsoft.Json;

namespace Keystave.Json;

/// <summary>A converter that needs the others: whoever makes the settings calls this on each converter afterwards.</summary>
public interface IJsonSerializerInitializable
{
    void Init(JsonSerializerSettings settings);
}
