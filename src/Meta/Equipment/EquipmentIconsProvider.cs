using Brightloom.Framework.Utils;

namespace Brightloom.Vantra.Meta.Equipment;

/// <summary>Knows the pictures of all equipment.</summary>
public interface IEquipmentIconsProvider
{
    string GetIconFor(string id);

    /// <param name="withBackground">On a sheet of paper: the designs of this type.</param>
    string GetIconFor(EquipmentType type, bool withBackground);

    /// <summary>What the materials of a type look like; their grade is one more picture.</summary>
    string GetIconTypeForMaterial(EquipmentType type);

    string GetIconGradeForMaterial(EquipmentGrade grade);
}

/// <inheritdoc cref="IEquipmentIconsProvider"/>
internal sealed class EquipmentIconsProvider(IIconsProvider icons) : IEquipmentIconsProvider
{
    public string GetIconFor(string id) => "Equip/" + EquipmentExtensions.GetSpriteId(id);

    public string GetIconFor(EquipmentType type, bool withBackground) =>
        withBackground ? icons.GetIconFor("drafts_" + type.Shortcut()) : $"EquipTypes/{type}";

    public string GetIconTypeForMaterial(EquipmentType type) => $"PrimaryMaterials/{type}";

    public string GetIconGradeForMaterial(EquipmentGrade grade) => $"PrimaryMaterials/Grade/{grade.GetBaseGrade()}";
}
