/*
 * Gives the save tests a service whose content they control: Put and Fill change Items and
 * schedule a save, Serialize hands the state over as BagSaveData, and Deserialize takes it back in
 * a later run.
 */
using Keystave.Saves;

namespace Keystave.Tests.Saves;

/// <summary>A service with a state worth keeping.</summary>
[Saveable(typeof(Bag))]
public sealed class Bag : Saveable<BagSaveData>
{
    public List<string> Items { get; private set; } = [];

    public Gem? Gem { get; set; }

    public DateTime LastSaveTime { get; private set; }

    /// <summary>Thrown when it is asked for its state.</summary>
    public Exception? Failure { get; set; }

    public void Put(params string[] items)
    {
        Items.AddRange(items);
        ScheduleSave();
    }

    public void Fill(int number, int count)
    {
        Items = [.. Enumerable.Repeat("item " + number, count)];
        ScheduleSave();
    }

    protected override BagSaveData PrepareInitialSave() => new() { Items = ["map"] };

    /// <summary>
    /// With Failure set, no record comes into being; a CrackedGem instead fails only when the
    /// finished record is written out.
    /// </summary>
    protected override BagSaveData Serialize() => Failure is null ? new BagSaveData { Items = Items, Gem = Gem } : throw Failure;

    protected override void Deserialize(BagSaveData save, DateTime lastSaveTime)
    {
        // Put accepts a curse, so the refusal comes only at the next load, before any property has
        // changed.
        Items = !save.Items.Contains("curse") ? save.Items : throw new InvalidOperationException("a cursed bag");
        Gem = save.Gem;
        LastSaveTime = lastSaveTime;
    }
}

public sealed class BagSaveData : SaveComponent
{
    public override string Name => "Bag";

    public List<string> Items { get; set; } = [];

    public Gem? Gem { get; set; }
}

public class Gem
{
    public int Shine { get; set; }
}

public sealed class RedGem : Gem
{
    public DayOfWeek FoundOn { get; set; }
}

/// <summary>One that nobody can write down.</summary>
public sealed class CrackedGem : Gem
{
    public int Value => throw new InvalidOperationException("a cracked gem");
}
