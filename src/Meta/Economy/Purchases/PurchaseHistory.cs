using Brightloom.Framework.Time;

namespace Brightloom.Vantra.Meta.Economy.Purchases;

/// <inheritdoc cref="IPurchaseHistory"/>
[Saveable(typeof(IPurchaseHistory), typeof(IPurchaseHistoryCleaner))]
internal sealed class PurchaseHistory(ITimeProvider time) : Saveable<PurchaseHistorySaveData>, IPurchaseHistory, IPurchaseHistoryCleaner
{
    private readonly List<PurchaseLogEntry> entries = [];

    public void LogPurchase(ILoggablePurchasable item)
    {
        entries.Add(new PurchaseLogEntry(item.PurchasableId, time.CurrentTime));
        ScheduleSave();
    }

    public int GetAmountOfLogged(ILoggablePurchasable item, DateTime since) =>
        entries.Count(entry => entry.Id == item.PurchasableId && entry.Time >= since);

    public void RemoveAll(Predicate<PurchaseLogEntry> filter)
    {
        entries.RemoveAll(filter);
        ScheduleSave();
    }

    protected override PurchaseHistorySaveData Serialize() => new() { Entries = entries };

    protected override void Deserialize(PurchaseHistorySaveData save, DateTime lastSaveTime) => entries.AddRange(save.Entries);
}
