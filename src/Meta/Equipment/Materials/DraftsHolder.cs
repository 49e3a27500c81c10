/*
 * Keeps two counts for each equipment type: the balance, and all that was ever added. Add raises
 * both, while Spend lowers the balance alone. Both go through Change, which schedules a save and
 * then announces the new balance. The analytics router listens to that event and reports the
 * balance together with the lifetime total.
 */
using Brightloom.Framework.Analytics;

namespace Brightloom.Vantra.Meta.Equipment.Materials;

/// <summary>The designs that the player owns, also called drafts: those of a type pay for the levels of its items.</summary>
public interface IDraftsHolder
{
    int GetAmountOf(EquipmentType type);

    bool CanSpend(EquipmentType type, int amount) => GetAmountOf(type) >= amount;

    /// <summary>Nothing happens if there aren't as many: ask <see cref="CanSpend"/> first.</summary>
    void Spend(EquipmentType type, int amount);

    void Add(EquipmentType type, int amount);

    /// <summary>Only the types that there are designs of.</summary>
    IEnumerable<(EquipmentType Type, int Amount)> GetAll();
}

/// <summary>Knows how many designs the player has ever been given, whatever became of them.</summary>
public interface ILifetimeDraftsProvider
{
    int GetLifeTimeAmountOf(EquipmentType type);

    int TotalLifetimeDrafts { get; }
}

public interface IDraftsEventEmitter
{
    event Action<DesignsAmountChangedArgs>? DesignsAmountChanged;
}

/// <param name="Value">How many there are now.</param>
public readonly record struct DesignsAmountChangedArgs(EquipmentType Type, int Value);

/// <inheritdoc cref="IDraftsHolder"/>
[Saveable(typeof(IDraftsHolder), typeof(IDraftsEventEmitter), typeof(ILifetimeDraftsProvider))]
internal sealed class DraftsHolder : Saveable<DesignsSaveData>, IDraftsHolder, IDraftsEventEmitter, ILifetimeDraftsProvider
{
    /// <summary>
    /// Its length sizes both arrays, which are indexed by the enum's number, so the values of
    /// EquipmentType must run from 0 without gaps.
    /// </summary>
    private static readonly EquipmentType[] Types = Enum.GetValues<EquipmentType>();

    private readonly int[] amounts = new int[Types.Length];
    private readonly int[] lifetime = new int[Types.Length];

    public event Action<DesignsAmountChangedArgs>? DesignsAmountChanged;

    /// <summary>
    /// Summed as long because Sum over int throws on overflow; a total that is too large is capped
    /// at int.MaxValue instead.
    /// </summary>
    public int TotalLifetimeDrafts => (int)Math.Min(lifetime.Sum(amount => (long)amount), int.MaxValue);

    public int GetAmountOf(EquipmentType type) => amounts[(int)type];

    public int GetLifeTimeAmountOf(EquipmentType type) => lifetime[(int)type];

    public void Spend(EquipmentType type, int amount)
    {
        if (GetAmountOf(type) >= amount)
        {
            Change(type, -amount);
        }
    }

    public void Add(EquipmentType type, int amount)
    {
        // Counted before Change, because the event raised there leads the analytics router to read
        // the lifetime total, which must already include this amount.
        lifetime[(int)type] += amount;
        Change(type, amount);
    }

    /// <summary>
    /// Evaluated lazily: amounts are read during the walk, so a change made meanwhile shows in the
    /// types not yet reached.
    /// </summary>
    public IEnumerable<(EquipmentType Type, int Amount)> GetAll() =>
        Types.Where(type => GetAmountOf(type) > 0).Select(type => (type, GetAmountOf(type)));

    protected override DesignsSaveData Serialize() => new() { Designs = Write(amounts), LifetimeDesigns = Write(lifetime) };

    protected override void Deserialize(DesignsSaveData save, DateTime lastSaveTime)
    {
        Read(save.Designs, amounts);
        Read(save.LifetimeDesigns, lifetime);
    }

    /// <summary>
    /// Types at zero are left out of the save. Read leaves the entries of missing types alone, and
    /// in a new holder those are 0.
    /// </summary>
    private static Dictionary<EquipmentType, int> Write(int[] values) =>
        Types.Where(type => values[(int)type] > 0).ToDictionary(type => type, type => values[(int)type]);

    private static void Read(Dictionary<EquipmentType, int> saved, int[] values)
    {
        foreach ((EquipmentType type, int amount) in saved)
        {
            // Written straight into the array and not through Change, so that loading raises no
            // event and schedules no save. A negative count loads as 0.
            values[(int)type] = Math.Max(0, amount);
        }
    }

    /// <summary>
    /// The amount is signed: with 5 in hand, -3 leaves 2, and the event carries that 2. The array
    /// changes first, so listeners who call GetAmountOf get the same number.
    /// </summary>
    private void Change(EquipmentType type, int amount)
    {
        amounts[(int)type] += amount;
        ScheduleSave();
        DesignsAmountChanged.Raise(new DesignsAmountChangedArgs(type, GetAmountOf(type)));
    }
}

public sealed class DesignsSaveData : SaveComponent
{
    public override string Name => "Drafts";

    /// <summary>
    /// A null from the save becomes an empty dictionary, which Read can walk.
    /// </summary>
    public Dictionary<EquipmentType, int> Designs { get; set => field = value ?? []; } = [];

    public Dictionary<EquipmentType, int> LifetimeDesigns { get; set => field = value ?? []; } = [];
}

[AnalyticsEventRouter]
public sealed class DraftsAnalyticsRouter : BaseAnalyticsEventRouter
{
    /// <summary>
    /// Spending raises this event too; the lifetime total is then sent again unchanged.
    /// </summary>
    public DraftsAnalyticsRouter(IDraftsEventEmitter drafts, ILifetimeDraftsProvider lifetime) => drafts.DesignsAmountChanged += changed => Report(() =>
    {
        Analytics.SetUserProperty($"res_d_{changed.Type.Shortcut()}_balance", changed.Value);
        Analytics.SetUserProperty("lt_drafts", lifetime.TotalLifetimeDrafts);
    });
}
