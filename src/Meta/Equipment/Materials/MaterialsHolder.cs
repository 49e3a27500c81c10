namespace Brightloom.Vantra.Meta.Equipment.Materials;

/// <summary>
/// The materials that the player owns: they take the place of whole items in a merge. There are some of each type in
/// excellent, epic and legendary; a step between these stands for the one below it.
/// </summary>
public interface IMaterialsHolder
{
    int GetAmountOf(EquipmentType type, EquipmentGrade grade);

    bool CanSpend(EquipmentType type, EquipmentGrade grade, int amount) => GetAmountOf(type, grade) >= amount;

    /// <summary>Nothing happens if there isn't as much: ask <see cref="CanSpend"/> first.</summary>
    void Spend(EquipmentType type, EquipmentGrade grade, int amount);

    void Add(EquipmentType type, EquipmentGrade grade, int amount);

    /// <summary>Only those that there is something of, by type and grade.</summary>
    IEnumerable<EquipmentTypeWithGradeArgs> GetAll();
}

public interface IMaterialsEventEmitter
{
    event Action<MaterialsAmountChangedArgs>? MaterialsAmountChanged;
}

/// <param name="Value">How much there is now.</param>
public readonly record struct MaterialsAmountChangedArgs(EquipmentType Type, EquipmentGrade Grade, int Value);

/// <summary>How much there is of one material.</summary>
public sealed record EquipmentTypeWithGradeArgs
{
    public EquipmentType Type { get; set; }

    public EquipmentGrade Grade { get; set; }

    public int Amount { get; set; }
}

/// <inheritdoc cref="IMaterialsHolder"/>
[Saveable(typeof(IMaterialsHolder), typeof(IMaterialsEventEmitter))]
internal sealed class MaterialsHolder : Saveable<MaterialsSaveData>, IMaterialsHolder, IMaterialsEventEmitter
{
    private List<EquipmentTypeWithGradeArgs> materials = [];

    public event Action<MaterialsAmountChangedArgs>? MaterialsAmountChanged;

    public int GetAmountOf(EquipmentType type, EquipmentGrade grade) => Find(type, grade)?.Amount ?? 0;

    public void Spend(EquipmentType type, EquipmentGrade grade, int amount)
    {
        if (Find(type, grade) is { } entry && entry.Amount >= amount)
        {
            Change(entry, -amount);
        }
    }

    public void Add(EquipmentType type, EquipmentGrade grade, int amount)
    {
        EquipmentTypeWithGradeArgs? entry = Find(type, grade);
        if (entry is null)
        {
            materials.Add(entry = new EquipmentTypeWithGradeArgs { Type = type, Grade = grade.GetBaseGrade() });
        }

        Change(entry, amount);
    }

    public IEnumerable<EquipmentTypeWithGradeArgs> GetAll() => materials
        .Where(entry => entry.Amount > 0)
        .OrderBy(entry => entry.Type)
        .ThenBy(entry => entry.Grade)
        .Select(entry => entry with { });

    protected override MaterialsSaveData Serialize() => new() { Materials = materials };

    protected override void Deserialize(MaterialsSaveData save, DateTime lastSaveTime) => materials = save.Materials;

    private EquipmentTypeWithGradeArgs? Find(EquipmentType type, EquipmentGrade grade) =>
        materials.Find(entry => entry.Type == type && entry.Grade == grade.GetBaseGrade());

    private void Change(EquipmentTypeWithGradeArgs entry, int amount)
    {
        entry.Amount += amount;
        ScheduleSave();
        MaterialsAmountChanged.Raise(new MaterialsAmountChangedArgs(entry.Type, entry.Grade, entry.Amount));
    }
}

public sealed class MaterialsSaveData : SaveComponent
{
    public override string Name => "Material";

    public List<EquipmentTypeWithGradeArgs> Materials { get; set => field = value ?? []; } = [];
}
