namespace Brightloom.Vantra.Meta.Watch;

/// <inheritdoc cref="IWatchConfig"/>
public sealed class WatchConfig : CsvConfigFile<WatchRecord>, IWatchConfig
{
    private readonly SortedList<int, WatchRecord> records = [];

    public int GetGoldIncomePerMinute(int episode) => Find(episode).GoldMin;

    public int GetExpIncomePerMinute(int episode) => Find(episode).ExpMin;

    protected override void ProcessInternal(WatchRecord record) => records[record.Episode] = record;

    /// <summary>An episode without a row, such as one that is still to come, pays like the one before it.</summary>
    private WatchRecord Find(int episode) =>
        records.Values.LastOrDefault(record => record.Episode <= episode) ?? records.Values[0];
}
