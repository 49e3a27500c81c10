using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Keystave.Saves.Format;

/// <summary>Who wrote a save and when; the member "Header" of the file.</summary>
[JsonObject(ItemRequired = Required.Always)]
public sealed record SaveHeader(
    DateTime Timestamp,
    int FormatVersion,
    [property: JsonConverter(typeof(VersionConverter))] Version BuildVersion,
    string GroupName);
