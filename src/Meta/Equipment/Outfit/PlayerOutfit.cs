namespace Brightloom.Vantra.Meta.Equipment.Outfit;

/// <summary>What the hero wears: one item of each type at most.</summary>
public interface IOutfit
{
    /// <summary>Takes the place of what he wore there. It must be an item of the inventory.</summary>
    void PutOn(IEquipmentItem item);

    void TakeOff(EquipmentType type);

    IEquipmentItem? Get(EquipmentType type);

    /// <summary>All that he wears, the weapon first.</summary>
    IEnumerable<IEquipmentItem> GetAll();
}

public interface IOutfitEventsEmitter
{
    /// <summary>The outfit is about to change, and still as it was.</summary>
    event Action? OutfitChanging;

    event Action<IEquipmentItem>? ItemPutOn;

    event Action<IEquipmentItem>? ItemTakenOff;
}

/// <inheritdoc cref="IOutfit"/>
[Saveable(typeof(IOutfit), typeof(IOutfitEventsEmitter))]
internal sealed class PlayerOutfit(IInventory inventory) : Saveable<OutfitSaveData>, IOutfit, IOutfitEventsEmitter
{
    private readonly IEquipmentItem?[] worn = new IEquipmentItem?[Enum.GetValues<EquipmentType>().Length];
    private OutfitSaveData restoredOutfit = new();

    public event Action? OutfitChanging;

    public event Action<IEquipmentItem>? ItemPutOn;

    public event Action<IEquipmentItem>? ItemTakenOff;

    public IEquipmentItem? Get(EquipmentType type) => worn[(int)type];

    public IEnumerable<IEquipmentItem> GetAll() => worn.OfType<IEquipmentItem>();

    public void PutOn(IEquipmentItem item)
    {
        if (Get(item.Type) == item)
        {
            return;
        }

        TakeOff(item.Type);
        OutfitChanging.Raise();
        worn[(int)item.Type] = item;
        ItemPutOn.Raise(item);
        ScheduleSave();
    }

    public void TakeOff(EquipmentType type)
    {
        if (Get(type) is { } item)
        {
            OutfitChanging.Raise();
            worn[(int)type] = null;
            ItemTakenOff.Raise(item);
            ScheduleSave();
        }
    }

    /// <summary>Only now the inventory is sure to have its items.</summary>
    public override Task Start()
    {
        for (int i = 0; i < restoredOutfit.Ids.Length; i++)
        {
            if (Find(restoredOutfit.Ids[i], restoredOutfit.Levels.ElementAtOrDefault(i)) is { } item)
            {
                worn[(int)item.Type] = item;
            }
        }

        return Task.CompletedTask;
    }

    protected override OutfitSaveData Serialize() => new()
    {
        Ids = [.. GetAll().Select(item => item.Id)],
        Levels = [.. GetAll().Select(item => item.Level)],
    };

    protected override void Deserialize(OutfitSaveData save, DateTime lastSaveTime) => restoredOutfit = save;

    /// <summary>Of several copies the one that was worn.</summary>
    private IEquipmentItem? Find(string id, int level) =>
        inventory.Items.FirstOrDefault(item => item.Id == id && item.Level == level) ?? inventory.Get(id);
}

public sealed class OutfitSaveData : SaveComponent
{
    public override string Name => "Outfit";

    /// <summary>Of what is worn, in the order of the types.</summary>
    public string[] Ids { get; set => field = value ?? []; } = [];

    /// <summary>Of the same items. Saves of old versions have none.</summary>
    public int[] Levels { get; set => field = value ?? []; } = [];
}
