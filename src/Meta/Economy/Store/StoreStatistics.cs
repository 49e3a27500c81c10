/*
 * Keeps a saved list of purchases and their sum. Count adds to both and schedules the save; the
 * interface only reads them, turning the stored whole cents into dollars.
 */
using Brightloom.Framework.Time;

namespace Brightloom.Vantra.Meta.Economy.Store;

/// <summary>What this player has bought for real money.</summary>
public interface IStoreStatistics
{
    /// <summary>The oldest first.</summary>
    IReadOnlyList<PurchaseStatisticsData> PurchasesMade { get; }

    /// <summary>By the prices that stand in the ids of the products.</summary>
    decimal TotalSpentUsd { get; }
}

/// <inheritdoc cref="IStoreStatistics"/>
[Saveable(typeof(IStoreStatistics), typeof(StoreStatistics))]
internal sealed class StoreStatistics(ITimeProvider time) : Saveable<StoreStatisticsSaveData>, IStoreStatistics
{
    private StoreStatisticsSaveData state = new();

    public IReadOnlyList<PurchaseStatisticsData> PurchasesMade => state.Purchases;

    /// <summary>
    /// The suffix makes this a decimal division: 499 cents give 4.99, where whole numbers would
    /// give 4.
    /// </summary>
    public decimal TotalSpentUsd => state.TotalSpentUsd / 100m;

    /// <summary>
    /// Appending keeps the oldest first. An item whose id has no readable price has the nominal
    /// price 0: it is listed, but adds nothing to the sum.
    /// </summary>
    public void Count(StoreItem item)
    {
        state.Purchases.Add(new PurchaseStatisticsData { Id = item.Id, Time = time.CurrentTime });
        // 4.99 becomes 499; the cast drops any fraction of a cent.
        state.TotalSpentUsd += (int)(item.NominalPrice * 100);
        ScheduleSave();
    }

    protected override StoreStatisticsSaveData Serialize() => state;

    protected override void Deserialize(StoreStatisticsSaveData save, DateTime lastSaveTime) => state = save;
}

public sealed class StoreStatisticsSaveData : SaveComponent
{
    public override string Name => "StoreStatistics";

    /// <summary>
    /// A null in the save becomes an empty list, so that counting and adding still work.
    /// </summary>
    public List<PurchaseStatisticsData> Purchases { get; set => field = value ?? []; } = [];

    /// <summary>In cents.</summary>
    public int TotalSpentUsd { get; set; }
}

public sealed class PurchaseStatisticsData
{
    /// <summary>Of the offer.</summary>
    public string Id { get; set; } = "";

    public DateTime Time { get; set; }
}
