using Keystave.Saves.Format;
using Newtonsoft.Json.Linq;

namespace Keystave.Saves.Loading;

/// <summary>Makes one save of all that was found.</summary>
internal static class SaveChoice
{
    /// <summary>
    /// Joins the groups of one store. A component that moved to another group is found in both files; the newer one counts.
    /// </summary>
    public static SaveModel? Combine(IReadOnlyList<SaveModel> groups)
    {
        if (groups.Count == 0)
        {
            return null;
        }

        var components = new Dictionary<string, SaveComponent>();
        var records = new Dictionary<string, JToken>();
        foreach (SaveModel group in groups.OrderByDescending(group => group.Header.Timestamp))
        {
            foreach (SaveComponent component in group.Components)
            {
                components.TryAdd(component.Name, component);
            }

            foreach ((string name, JToken data) in group.Records)
            {
                records.TryAdd(name, data);
            }
        }

        var header = new SaveHeader(
            groups.Max(group => group.Header.Timestamp),
            groups.Max(group => group.Header.FormatVersion),
            groups.Max(group => group.Header.BuildVersion)!,
            "combined");
        return new SaveModel(header, [.. components.Values], records);
    }

    /// <summary>The newer one; the local one if they are equally old.</summary>
    public static SaveModel? Choose(SaveModel? local, SaveModel? remote) =>
        IsEmpty(remote) || (!IsEmpty(local) && local!.Header.Timestamp >= remote!.Header.Timestamp) ? local : remote;

    public static bool IsEmpty(SaveModel? save) => save is not { Components.Count: > 0 };
}
