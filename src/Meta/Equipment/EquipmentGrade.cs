using Brightloom.Engine.Drawing;

namespace Brightloom.Vantra.Meta.Equipment;

/// <summary>How good an item is, from what lies about to what legends wear. Saves name them: their names never change.</summary>
public enum EquipmentGrade
{
    Normal = 0,
    Good = 1,
    Better = 2,
    Excellent = 3,
    ExcellentPlus1 = 4,
    ExcellentPlus2 = 5,
    Epic = 6,
    EpicPlus1 = 7,
    EpicPlus2 = 8,
    EpicPlus3 = 9,
    Legendary = 10,
    LegendaryPlus1 = 11,
}

/// <summary>A main grade has a colour and a picture of its own; the steps to the next one (plus 1 to plus 3) share them.</summary>
public static class EquipmentGradeExtensions
{
    /// <summary>Black for a grade that doesn't exist.</summary>
    public static Color Color(this EquipmentGrade grade) =>
        Enum.IsDefined(grade) ? Palette.Grade(grade.GetColorIndex()) : Engine.Drawing.Color.Black;

    /// <summary>What cells take as their grade: 0 for normal to 5 for legendary.</summary>
    public static int GetColorIndex(this EquipmentGrade grade) => grade switch
    {
        >= EquipmentGrade.Legendary => 5,
        >= EquipmentGrade.Epic => 4,
        >= EquipmentGrade.Excellent => 3,
        _ => (int)grade,
    };

    /// <summary>In the player's language.</summary>
    public static string Name(this EquipmentGrade grade) => Localize.Key("name_grade_" + grade.Shortcut());

    public static bool IsMax(this EquipmentGrade grade) => grade == EquipmentGrade.LegendaryPlus1;

    public static bool IsMain(this EquipmentGrade grade) => grade.GetSubGradeLevel() == 0;

    public static bool IsExcellentAndLower(this EquipmentGrade grade) => grade <= EquipmentGrade.ExcellentPlus2;

    public static bool IsExcellentAndHigher(this EquipmentGrade grade) => grade >= EquipmentGrade.Excellent;

    public static bool IsEpicAndHigher(this EquipmentGrade grade) => grade >= EquipmentGrade.Epic;

    /// <summary>The grade of the materials for it; those below excellent are merged from items only and count as normal.</summary>
    public static EquipmentGrade GetBaseGrade(this EquipmentGrade grade) => grade switch
    {
        >= EquipmentGrade.Legendary => EquipmentGrade.Legendary,
        >= EquipmentGrade.Epic => EquipmentGrade.Epic,
        >= EquipmentGrade.Excellent => EquipmentGrade.Excellent,
        _ => EquipmentGrade.Normal,
    };

    /// <summary>The number after the plus; 0 for a main grade.</summary>
    public static int GetSubGradeLevel(this EquipmentGrade grade) =>
        grade.IsExcellentAndHigher() ? grade - grade.GetBaseGrade() : 0;

    /// <summary>The grades that there are materials of.</summary>
    public static IReadOnlyList<EquipmentGrade> GetMaterialsGrade() => [EquipmentGrade.Excellent, EquipmentGrade.Epic, EquipmentGrade.Legendary];
}
