using Brightloom.Framework.Analytics;
using Brightloom.Vantra.Meta.Features;

namespace Brightloom.Vantra.Meta.Growth;

/// <summary>What the player can weave into the hero for good, row by row in this order.</summary>
[Config("evolve_stats", typeof(StatsEvolutionConfig))]
public interface IStatsEvolutionConfig
{
    IReadOnlyList<StatEvolutionData> AllEvolutions { get; }
}

/// <inheritdoc cref="IStatsEvolutionConfig"/>
public sealed class StatsEvolutionConfig : TableConfigFile<StatEvolutionData>, IStatsEvolutionConfig
{
    public IReadOnlyList<StatEvolutionData> AllEvolutions => Values;
}

public sealed class StatEvolutionData : ICsvRecord
{
    /// <summary>The player must have reached this level. It never falls from row to row.</summary>
    public int Level { get; set; }

    public EvolveStatType Stat { get; set; }

    public int Amount { get; set; }

    /// <summary>In gold.</summary>
    public int Price { get; set; }
}

public enum EvolveStatType
{
    Atk,
    Hp,
    Def,
    Heal,
}

/// <summary>Knows how many stat evolutions the player has bought: always the first ones of the table.</summary>
public interface IEvolvedStatsAmountProvider
{
    int TotalUpgrades { get; }

    /// <summary>The one that is for sale; null if the player has them all.</summary>
    StatEvolutionData? Next { get; }

    /// <summary>The next one has been paid for.</summary>
    void AddUpgrade();
}

public interface IStatEvolutionEventsEmitter
{
    /// <summary>One is about to be added, and the stats are still as they were.</summary>
    event Action? StatUpgrading;

    event Action? StatUpgraded;
}

/// <inheritdoc cref="IEvolvedStatsAmountProvider"/>
[Saveable(typeof(IEvolvedStatsAmountProvider), typeof(IStatEvolutionEventsEmitter))]
internal sealed class EvolvedStatsAmountProvider(IStatsEvolutionConfig config)
    : Saveable<EvolvedStatsSaveData>, IEvolvedStatsAmountProvider, IStatEvolutionEventsEmitter
{
    public event Action? StatUpgrading;

    public event Action? StatUpgraded;

    public int TotalUpgrades { get; private set; }

    public StatEvolutionData? Next => config.AllEvolutions.ElementAtOrDefault(TotalUpgrades);

    public void AddUpgrade()
    {
        StatUpgrading.Raise();
        TotalUpgrades++;
        ScheduleSave();
        StatUpgraded.Raise();
    }

    protected override EvolvedStatsSaveData Serialize() => new() { TotalUpgrades = TotalUpgrades };

    protected override void Deserialize(EvolvedStatsSaveData save, DateTime lastSaveTime) => TotalUpgrades = save.TotalUpgrades;
}

public sealed class EvolvedStatsSaveData : SaveComponent
{
    public override string Name => "EvolvedStats";

    public int TotalUpgrades { get; set => field = Math.Max(0, value); }
}

/// <summary>Brings what was bought into the next run.</summary>
[Install]
internal sealed class EvolvedStatsProvider : IPlayerStatsProvider
{
    private readonly IStatsEvolutionConfig config;
    private readonly IEvolvedStatsAmountProvider bought;

    public EvolvedStatsProvider(IStatsEvolutionConfig config, IEvolvedStatsAmountProvider bought, IStatEvolutionEventsEmitter events)
    {
        this.config = config;
        this.bought = bought;
        events.StatUpgrading += () => StatsUpdating.Raise();
        events.StatUpgraded += () => StatsUpdated.Raise();
    }

    public event Action? StatsUpdating;

    public event Action? StatsUpdated;

    public CombinedPlayerStats ProvideCurrent() =>
        new(Sum(EvolveStatType.Atk), Sum(EvolveStatType.Hp), Sum(EvolveStatType.Def), Sum(EvolveStatType.Heal));

    private int Sum(EvolveStatType stat) =>
        config.AllEvolutions.Take(bought.TotalUpgrades).Where(row => row.Stat == stat).Sum(row => row.Amount);
}

/// <summary>The next stat evolution, whichever that is.</summary>
public sealed record StatEvolution : IPurchasable;

[Install]
internal sealed class StatEvolutionPriceProvider(IEvolvedStatsAmountProvider bought) : TypedPriceProvider<StatEvolution>
{
    protected override IPrice GetPriceInternal(StatEvolution evolution) =>
        new SingleCurrencyPrice(CurrencyExt.Of<SoftCurrency>(bought.Next?.Price ?? int.MaxValue));
}

[AnalyticsEventRouter]
public sealed class StatEvolutionAnalyticsRouter : BaseAnalyticsEventRouter
{
    public StatEvolutionAnalyticsRouter(IEvolvedStatsAmountProvider bought, IStatEvolutionEventsEmitter events) =>
        events.StatUpgraded += () => Report(() => Analytics.SetUserProperty("lvl_evolve", bought.TotalUpgrades));
}

/// <summary>The loom is there from the beginning.</summary>
[MetaFeature]
public sealed class StatsEvolutionMetaFeature : MetaFeatureByEpisode
{
    public override string Id => "evo_stats";

    public override int UnlockInEpisode => 1;
}
