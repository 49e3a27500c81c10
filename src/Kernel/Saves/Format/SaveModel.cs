using Newtonsoft.Json.Linq;

namespace Keystave.Saves.Format;

/// <summary>The state of one save group, or of several read together.</summary>
/// <param name="Others">
/// What the file holds for services that this build or this kind of run doesn't have, by name. It is written back as it is.
/// </param>
public sealed record SaveModel(
    SaveHeader Header, IReadOnlyList<SaveComponent> Components, IReadOnlyDictionary<string, JToken> Others);
