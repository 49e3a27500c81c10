using System.Globalization;

namespace Brightloom.Vantra.Meta.Equipment;

/// <summary>The catalogue of all items there are. Patterns name many of them: "*.wp.*" is every weapon.</summary>
public interface IEquipmentRegistry
{
    /// <summary>What isn't a star is taken as it stands, so an id is the pattern of itself.</summary>
    IEnumerable<string> GetEquipmentIdsByPattern(string pattern);

    bool MatchesThePattern(string equipId, string pattern);
}

/// <inheritdoc cref="IEquipmentRegistry"/>
internal sealed class EquipmentRegistry : IEquipmentRegistry
{
    private const string Any = "*";

    private static readonly string[] SetNumbers =
        [.. Enumerable.Range(1, EquipmentExtensions.Sets).Select(set => set.ToString("000", CultureInfo.InvariantCulture))];

    public IEnumerable<string> GetEquipmentIdsByPattern(string pattern) =>
        pattern.Split('.') is not [var grades, var types, var sets, ..]
            ? []
            : from grade in Expand(grades, EquipmentExtensions.AllGradeShortcuts)
              from type in Expand(types, EquipmentExtensions.AllTypeShortcuts)
              from set in Expand(sets, SetNumbers)
              select $"{grade}.{type}.{set}";

    public bool MatchesThePattern(string equipId, string pattern)
    {
        string[] parts = equipId.Split('.');
        string[] wanted = pattern.Split('.');
        return Enumerable.Range(0, 3).All(i => wanted[i] == Any || wanted[i] == parts[i]);
    }

    private static IReadOnlyList<string> Expand(string part, IReadOnlyList<string> all) => part == Any ? all : [part];
}
