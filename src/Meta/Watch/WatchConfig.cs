namespace Brightloom.Vantra.Meta.Watch;

/// <summary>What a minute of the watch brings, by the last episode that the player opened.</summary>
[Config("watch", typeof(WatchConfig))]
public interface IWatchConfig
{
    int GetGoldIncomePerMinute(int episode);

    int GetExpIncomePerMinute(int episode);

    float GetDraftsIncomePerMin(int episode);

    float GetEquipIncomePerMin(int episode);

    IQuickEarningsData GetQuickEarningsFor(int episode);
}

/// <summary>What one round of quick earnings brings.</summary>
public interface IQuickEarningsData
{
    int QuickGold { get; }

    int QuickExp { get; }

    /// <summary>Designs.</summary>
    int QuickDrafts { get; }

    /// <summary>Items.</summary>
    int QuickEquip { get; }
}

/// <inheritdoc cref="IWatchConfig"/>
public sealed class WatchConfig : CsvConfigFile<WatchRecord>, IWatchConfig
{
    private readonly SortedList<int, WatchRecord> records = [];

    public int GetGoldIncomePerMinute(int episode) => Find(episode).GoldMin;

    public int GetExpIncomePerMinute(int episode) => Find(episode).ExpMin;

    public float GetDraftsIncomePerMin(int episode) => Find(episode).Drafts;

    public float GetEquipIncomePerMin(int episode) => Find(episode).Equip;

    public IQuickEarningsData GetQuickEarningsFor(int episode) => Find(episode);

    protected override void ProcessInternal(WatchRecord record) => records[record.Episode] = record;

    /// <summary>An episode without a row, such as one that is still to come, pays like the one before it.</summary>
    private WatchRecord Find(int episode) =>
        records.Values.LastOrDefault(record => record.Episode <= episode) ?? records.Values[0];
}

public sealed class WatchRecord : ICsvRecord, IQuickEarningsData
{
    public int Episode { get; set; }

    /// <summary>Gold for each minute.</summary>
    public int GoldMin { get; set; }

    /// <summary>Experience for each minute.</summary>
    public int ExpMin { get; set; }

    /// <summary>Designs for each minute; only whole ones are paid.</summary>
    public float Drafts { get; set; }

    /// <summary>Equipment for each minute; only whole items are paid.</summary>
    public float Equip { get; set; }

    public int QuickGold { get; set; }

    public int QuickExp { get; set; }

    public int QuickDrafts { get; set; }

    public int QuickEquip { get; set; }
}

/// <summary>How long the watch lasts, and how often a day the player can hurry it.</summary>
[Config("watch_general", typeof(WatchParamsConfig))]
public interface IWatchParamsConfig
{
    /// <summary>Then the basket is full, and the watch earns nothing more.</summary>
    int MaxWatchTimeHours { get; }

    /// <summary>The watch pays for whole steps of this length; there is nothing to collect before the first.</summary>
    int MinWatchTimeMinutes { get; }

    /// <summary>Rounds of quick earnings a day that are paid with energy.</summary>
    int QuickEarningTries { get; }

    /// <summary>Of each of these.</summary>
    int QuickEarningEnergyPrice { get; }

    /// <summary>Further rounds a day, each for an advert.</summary>
    int QuickEarningTriesForAds { get; }
}

/// <inheritdoc cref="IWatchParamsConfig"/>
public sealed class WatchParamsConfig : ConfigFile, IWatchParamsConfig
{
    public int MaxWatchTimeHours { get; set; }

    public int MinWatchTimeMinutes { get; set; }

    public int QuickEarningTries { get; set; }

    public int QuickEarningEnergyPrice { get; set; }

    public int QuickEarningTriesForAds { get; set; }
}
