using Brightloom.Framework.Analytics;
using Brightloom.Vantra.Battle.Effects;
using Brightloom.Vantra.Battle.Rules.Run;

namespace Brightloom.Vantra.Meta.Growth;

/// <summary>What the hero can learn for good, in this order. How each works in a run, its <see cref="Perk"/> says.</summary>
[Config("evolve_perks", typeof(PerksEvolutionConfig))]
public interface IPerksEvolutionConfig
{
    IReadOnlyList<PerkEvolutionData> AllPerks { get; }
}

/// <inheritdoc cref="IPerksEvolutionConfig"/>
public sealed class PerksEvolutionConfig : TableConfigFile<PerkEvolutionData>, IPerksEvolutionConfig
{
    private const int Most = 5;

    public IReadOnlyList<PerkEvolutionData> AllPerks => [.. Values.Take(Most)];
}

public sealed class PerkEvolutionData : ICsvRecord
{
    /// <summary>The player must have reached this level.</summary>
    public int Level { get; set; }

    /// <summary>Of its effect.</summary>
    public string Id { get; set; } = "";

    public int PriceAtoms { get; set; }
}

/// <summary>Knows which perks the player has: always the first ones of the table.</summary>
public interface IActivePerksProvider
{
    int TotalPerks { get; }

    IReadOnlyList<string> ActivePerks { get; }

    /// <summary>The one that is for sale; null if the player has them all.</summary>
    PerkEvolutionData? Next { get; }

    /// <summary>The next one has been paid for.</summary>
    void AddNextPerk();
}

public interface IPerksEventEmitter
{
    event Action? StatUpgraded;
}

/// <inheritdoc cref="IActivePerksProvider"/>
[Saveable(typeof(IActivePerksProvider), typeof(IPerksEventEmitter))]
internal sealed class PerksHandler(IPerksEvolutionConfig config) : Saveable<PerksSaveData>, IActivePerksProvider, IPerksEventEmitter
{
    public event Action? StatUpgraded;

    public int TotalPerks { get; private set; }

    public IReadOnlyList<string> ActivePerks => [.. config.AllPerks.Take(TotalPerks).Select(perk => perk.Id)];

    public PerkEvolutionData? Next => config.AllPerks.ElementAtOrDefault(TotalPerks);

    public void AddNextPerk()
    {
        TotalPerks++;
        ScheduleSave();
        StatUpgraded.Raise();
    }

    protected override PerksSaveData Serialize() => new() { TotalUpgrades = TotalPerks };

    protected override void Deserialize(PerksSaveData save, DateTime lastSaveTime) => TotalPerks = save.TotalUpgrades;
}

public sealed class PerksSaveData : SaveComponent
{
    public override string Name => "Perks";

    public int TotalUpgrades { get; set => field = Math.Max(0, value); }
}

/// <summary>The next perk, whichever that is.</summary>
public sealed record NextPerkPurchasable : IPurchasable;

[Install]
internal sealed class PerkPriceProvider(IActivePerksProvider perks) : TypedPriceProvider<NextPerkPurchasable>
{
    protected override IPrice GetPriceInternal(NextPerkPurchasable perk) => new SingleCurrencyPrice(
        perks.Next is { } next ? CurrencyExt.Of<Atom>(next.PriceAtoms) : CurrencyExt.Of<SoftCurrency>(int.MaxValue));
}

/// <summary>Brings the perks into each run.</summary>
public sealed class PerksStagePreProcessor(IActivePerksProvider perks, IEffectsConfig effects, EffectRegistry run) : IStagePreProcessor
{
    public Task Process()
    {
        foreach (string perk in perks.ActivePerks)
        {
            // One that the tables forgot must not keep the player from all nights.
            Safely.Run(() => run.Register(effects.Get(perk)), $"The perk {perk}");
        }

        return Task.CompletedTask;
    }
}

[AnalyticsEventRouter]
public sealed class PerksAnalyticsRouter : BaseAnalyticsEventRouter
{
    public PerksAnalyticsRouter(IActivePerksProvider perks, IPerksEventEmitter events) =>
        events.StatUpgraded += () => Report(() => Analytics.SetUserProperty("lvl_atom_evolve", perks.TotalPerks));
}
