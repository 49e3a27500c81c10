using Newtonsoft.Json;

namespace Keystave.Saves.Format;

/// <summary>How records are written as JSON. Modules with data of their own kind add converters when they are launched.</summary>
public interface ISaveJson
{
    void AddConverter(JsonConverter converter);

    JsonSerializer CreateSerializer();
}
