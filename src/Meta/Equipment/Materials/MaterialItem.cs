/*
 * Lets a material take part in a merge next to real items, though it can't be upgraded itself.
 */
namespace Brightloom.Vantra.Meta.Equipment.Materials;

/// <summary>One unit of a material, as it takes part in a merge.</summary>
public sealed record MaterialItem(EquipmentType Type, EquipmentGrade Grade, string Icon, string? TypeIcon) : IMergeableItem
{
    /// <summary>
    /// The grade isn't in the id, so units of one type share it across grades.
    /// </summary>
    public string Id => $"PrimaryMaterial_{Type}";

    public bool IsUpgradeable => false;
}

public interface IMaterialFactory
{
    MaterialItem PrepareMaterial(EquipmentGrade grade, EquipmentType type);
}

/// <inheritdoc cref="IMaterialFactory"/>
internal sealed class MaterialFactory(IEquipmentIconsProvider icons) : IMaterialFactory
{
    /// <summary>
    /// The seal is looked up with the grade as passed in, while the item keeps its base grade.
    /// </summary>
    public MaterialItem PrepareMaterial(EquipmentGrade grade, EquipmentType type) =>
        new(type, grade.GetBaseGrade(), icons.GetIconTypeForMaterial(type), icons.GetIconGradeForMaterial(grade));
}
