using Brightloom.Framework.Connectivity;
using Brightloom.Framework.RefreshTime;
using Brightloom.Framework.Time;
using Keystave.Commands;

namespace Brightloom.Vantra.Meta.Economy.Purchases;

/// <summary>Knows how often something was bought lately: at least since the last change of the game's day.</summary>
public interface IPurchaseHistory
{
    void LogPurchase(ILoggablePurchasable item);

    /// <param name="since">In UTC, as <see cref="IRefreshTime.LastRefreshTime"/> for a limit each day; a purchase at this very moment counts.</param>
    int GetAmountOfLogged(ILoggablePurchasable item, DateTime since);
}

/// <summary>Its purchases are counted, so that it can have a limit for each day.</summary>
public interface ILoggablePurchasable : IPurchasable
{
    /// <summary>Its name in the save: never changed once released.</summary>
    string PurchasableId { get; }
}

public interface IPurchaseHistoryCleaner
{
    void RemoveAll(Predicate<PurchaseLogEntry> filter);
}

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

public sealed class PurchaseHistorySaveData : SaveComponent
{
    public override string Name => "Purchases";

    public List<PurchaseLogEntry> Entries { get; set; } = [];
}

/// <param name="Id">Of what was bought.</param>
/// <param name="Time">In UTC, by the clock that the player can't turn.</param>
public sealed record PurchaseLogEntry(string Id, DateTime Time);

/// <summary>
/// Forgets the purchases of other days, once it is sure which day it is. Some lie in the future: the device's clock was
/// wrong, and they would count until then.
/// </summary>
public sealed class RemoveOldPurchaseHistoryCommand(
    IRefreshTime refreshTime, IPurchaseHistoryCleaner history, IConnectivityChecker connectivity) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        if (connectivity.IsConnected())
        {
            DateTime today = refreshTime.LastRefreshTime;
            history.RemoveAll(entry => entry.Time < today || entry.Time >= today.AddDays(1));
        }
    }
}
