namespace Brightloom.Vantra.Meta.Equipment.Merging;

/// <summary>Knows what it takes to make the next grade of an item.</summary>
public interface IMergeRequirementsProvider
{
    /// <summary>Null for an item of the highest grade.</summary>
    MergeRequirements? GetRequirementsFor(IEquipmentItem primary);
}

/// <summary>The recipe of one merge.</summary>
/// <param name="GoalItem">What comes of it. Nobody owns it yet.</param>
/// <param name="Part">What has to be added to the primary item.</param>
/// <param name="Count">How many such parts.</param>
public sealed record MergeRequirements(IEquipmentItem PrimaryItem, IEquipmentItem GoalItem, MergeableItemDescription Part, int Count)
{
    public bool IsAcceptable(IMergeableItem candidate) => Part.IsFitting(candidate);
}

/// <summary>What a recipe asks for: copies of one item, or anything of a grade and type.</summary>
/// <param name="Id">Null when any item of this grade and type will do, and its material as well.</param>
public sealed record MergeableItemDescription(string? Id, EquipmentGrade Grade, EquipmentType Type)
{
    public bool IsFitting(IMergeableItem item) => Id is not null ? item.Id == Id : item.Grade == Grade && item.Type == Type;
}

/// <inheritdoc cref="IMergeRequirementsProvider"/>
internal sealed class MergeRequirementsProvider(IEquipmentFactory factory) : IMergeRequirementsProvider
{
    public MergeRequirements? GetRequirementsFor(IEquipmentItem primary)
    {
        if (!primary.IsUpgradeable)
        {
            return null;
        }

        EquipmentGrade goal = primary.Grade + 1;
        (MergeableItemDescription part, int count) = primary.Grade switch
        {
            EquipmentGrade.Normal or EquipmentGrade.Good or EquipmentGrade.Better => (CopyOf(primary, primary.Grade), 2),
            EquipmentGrade.ExcellentPlus1 => (AnyOf(primary, EquipmentGrade.Excellent), 2),
            EquipmentGrade.ExcellentPlus2 => (CopyOf(primary, primary.Grade), 1),
            EquipmentGrade.EpicPlus3 => (CopyOf(primary, EquipmentGrade.Epic), 2),
            _ => (AnyOf(primary, goal.GetBaseGrade()), 1),
        };
        return new MergeRequirements(primary, factory.Prepare(goal, primary.Type, primary.Set, primary.Level), part, count);
    }

    private static MergeableItemDescription CopyOf(IEquipmentItem item, EquipmentGrade grade) =>
        new(EquipmentExtensions.GetIdFor(item.Type, grade, item.Set), grade, item.Type);

    private static MergeableItemDescription AnyOf(IEquipmentItem item, EquipmentGrade grade) => new(null, grade, item.Type);
}
