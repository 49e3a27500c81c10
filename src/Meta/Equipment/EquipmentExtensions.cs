using System.Globalization;

namespace Brightloom.Vantra.Meta.Equipment;

/// <summary>Where an item is worn: the hero has one place for each. Saves name them: their names never change.</summary>
public enum EquipmentType
{
    Weapon = 0,
    Armour = 1,
    Necklace = 2,
    Belt = 3,
    Gloves = 4,
    Shoes = 5,
}

/// <summary>
/// The ids of items, "exc2.gl.005": grade, type and set. Tables, rewards and saves name items by them. What remains without
/// the grade, "gl.005", is the model: it has one name and two pictures.
/// </summary>
public static class EquipmentExtensions
{
    private const int TypeStart = 5;

    private static readonly (EquipmentGrade Grade, string Code)[] Grades =
    [
        (EquipmentGrade.Normal, "norm"),
        (EquipmentGrade.Good, "good"),
        (EquipmentGrade.Better, "bttr"),
        (EquipmentGrade.Excellent, "exc0"),
        (EquipmentGrade.ExcellentPlus1, "exc1"),
        (EquipmentGrade.ExcellentPlus2, "exc2"),
        (EquipmentGrade.Epic, "epc0"),
        (EquipmentGrade.EpicPlus1, "epc1"),
        (EquipmentGrade.EpicPlus2, "epc2"),
        (EquipmentGrade.EpicPlus3, "epc3"),
        (EquipmentGrade.Legendary, "leg0"),
        (EquipmentGrade.LegendaryPlus1, "leg1"),
    ];

    /// <summary>In the order in which patterns list them.</summary>
    private static readonly (EquipmentType Type, string Code, string Word)[] Types =
    [
        (EquipmentType.Shoes, "sh", "shoes"),
        (EquipmentType.Armour, "ar", "armor"),
        (EquipmentType.Belt, "be", "belt"),
        (EquipmentType.Necklace, "nc", "collar"),
        (EquipmentType.Weapon, "wp", "weapon"),
        (EquipmentType.Gloves, "gl", "gloves"),
    ];

    /// <summary>How many sets of clothes there are, each with a piece of every type.</summary>
    public const int Sets = 5;

    /// <summary>The number of the Folding Rule, a weapon without clothes that belong to it.</summary>
    public const int FoldingRule = 101;

    /// <summary>By name.</summary>
    public static IReadOnlyList<EquipmentType> AllTypes { get; } = [.. Types.Select(type => type.Type).OrderBy(type => type.ToString(), StringComparer.Ordinal)];

    public static IReadOnlyList<string> AllTypeShortcuts { get; } = [.. Types.Select(type => type.Code)];

    public static IReadOnlyList<string> AllGradeShortcuts { get; } = [.. Grades.Select(grade => grade.Code)];

    /// <summary>As ids write it; null for a grade that doesn't exist.</summary>
    public static string? Shortcut(this EquipmentGrade grade) => Array.Find(Grades, entry => entry.Grade == grade).Code;

    /// <inheritdoc cref="Shortcut(EquipmentGrade)"/>
    public static string? Shortcut(this EquipmentType type) => Array.Find(Types, entry => entry.Type == type).Code;

    /// <summary>As the keys of texts write it.</summary>
    public static string? ReadableShortcut(this EquipmentType type) => Array.Find(Types, entry => entry.Type == type).Word;

    public static string GetIdFor(EquipmentType type, EquipmentGrade grade, int set) => string.Create(
        CultureInfo.InvariantCulture,
        $"{grade.Shortcut() ?? throw new ArgumentOutOfRangeException(nameof(grade), grade, null)}.{type.Shortcut() ?? throw new ArgumentOutOfRangeException(nameof(type), type, null)}.{set:000}");

    /// <summary>There is such an item.</summary>
    public static bool IsId(string text) => text.Split('.') is [var grade, var type, _]
        && ShortcutToGrade(grade) is { } itsGrade && ShortcutToType(type) is { } itsType
        && (ParseSet(text) is > 0 and <= Sets || (ParseSet(text) == FoldingRule && itsType == EquipmentType.Weapon))
        && text == GetIdFor(itsType, itsGrade, ParseSet(text));

    /// <summary>Normal if the id has an unknown grade.</summary>
    public static EquipmentGrade ParseGrade(string id) => ShortcutToGrade(id[..4]) ?? default;

    /// <summary>Weapon if the id has an unknown type.</summary>
    public static EquipmentType ParseType(string id) => ShortcutToType(id.Substring(TypeStart, 2)) ?? default;

    /// <summary>0 if the id has no number.</summary>
    public static int ParseSet(string id) => int.TryParse(id[^3..], NumberStyles.None, CultureInfo.InvariantCulture, out int set) ? set : 0;

    public static EquipmentGrade? ShortcutToGrade(string code) =>
        Array.FindIndex(Grades, entry => entry.Code == code) is >= 0 and int index ? Grades[index].Grade : null;

    public static EquipmentType? ShortcutToType(string code) =>
        Array.FindIndex(Types, entry => entry.Code == code) is >= 0 and int index ? Types[index].Type : null;

    /// <summary>The id of the model, which all grades share: "wp.001".</summary>
    public static string GetTypeAndSet(string id) => id[TypeStart..];

    /// <summary>From excellent on an item shows what has become of it.</summary>
    public static string GetSpriteId(string id) => GetTypeAndSet(id) + (ParseGrade(id).IsExcellentAndHigher() ? "s" : "");
}
