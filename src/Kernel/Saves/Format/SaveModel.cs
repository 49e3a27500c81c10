using Newtonsoft.Json.Converters;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json;

namespace Keystave.Saves.Format;

/// <summary>The state of one save group, or of several read together.</summary>
/// <param name="Components">The state of the services that this build and this kind of run have.</param>
/// <param name="Records">
/// What the file holds, by name. Writing renews the records of the components; all others go back as they are.
/// </param>
public sealed record SaveModel(SaveHeader Header, IReadOnlyList<SaveComponent> Components, Dictionary<string, JToken> Records)
{
    /// <summary>Some service's state could not be written: it keeps the record it had.</summary>
    public bool IsIncomplete { get; set; }
}

/// <summary>Who wrote a save and when; the member "Header" of the file.</summary>
[JsonObject(ItemRequired = Required.Always)]
public sealed record SaveHeader(
    DateTime Timestamp,
    int FormatVersion,
    [property: JsonConverter(typeof(VersionConverter))] Version BuildVersion,
    string GroupName);
