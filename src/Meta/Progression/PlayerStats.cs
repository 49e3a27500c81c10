using Brightloom.Framework.Analytics;
using Brightloom.Vantra.Battle.Content;

namespace Brightloom.Vantra.Meta.Progression;

/// <summary>How strong the hero goes into a run: the sum of every <see cref="IPlayerStatsProvider"/>, taken anew at each read.</summary>
public interface IPlayerStatsGetter
{
    /// <summary>The stats have changed. One change may raise it more than once.</summary>
    event Action? StatsUpdated;

    /// <summary>The stats are about to change, and still as they were.</summary>
    event Action? StatsUpdating;

    int Attack { get; }

    /// <summary>A whole number.</summary>
    float Health { get; }

    int Defence { get; }

    /// <summary>Points that he gets on top of all that heals him at once.</summary>
    int AdditionalHeal { get; }

    /// <summary>How much attack or health he would gain if a source gave so much more, or lose if less.</summary>
    /// <param name="percent">Of the attack or health of all sources together.</param>
    int GetGain(PlayerStatsType type, int value, int percent);
}

/// <summary>
/// A source of the hero's strength. Mark the class with <see cref="InstallAttribute"/>, and it counts. One that never
/// changes needs no events.
/// </summary>
public interface IPlayerStatsProvider
{
    event Action? StatsUpdating
    {
        add { }
        remove { }
    }

    event Action? StatsUpdated
    {
        add { }
        remove { }
    }

    CombinedPlayerStats ProvideCurrent();
}

/// <summary>What one source gives.</summary>
/// <param name="AttackModifier">Per cent of the attack of all sources together.</param>
/// <param name="HealthModifier">Per cent of the health of all sources together.</param>
public readonly record struct CombinedPlayerStats(
    int Attack = 0, float Health = 0, int Defence = 0, int AdditionalHeal = 0, int AttackModifier = 0, int HealthModifier = 0);

/// <inheritdoc cref="IPlayerStatsGetter"/>
internal sealed class PlayerStatsGetter : IPlayerStatsGetter
{
    private readonly List<IPlayerStatsProvider> providers;

    public PlayerStatsGetter(IAttributedInstancesFactory<InstallAttribute, IPlayerStatsProvider> factory)
    {
        providers = [.. factory.GetInstances()];
        foreach (IPlayerStatsProvider provider in providers)
        {
            provider.StatsUpdating += () => StatsUpdating.Raise();
            provider.StatsUpdated += () => StatsUpdated.Raise();
        }
    }

    public event Action? StatsUpdated;

    public event Action? StatsUpdating;

    public int Attack => (int)Total(PlayerStatsType.Attack);

    public float Health => Total(PlayerStatsType.Health);

    public int Defence => (int)Sum(stats => stats.Defence);

    public int AdditionalHeal => (int)Sum(stats => stats.AdditionalHeal);

    public int GetGain(PlayerStatsType type, int value, int percent) => (int)(Total(type, value, percent) - Total(type));

    private float Total(PlayerStatsType type, int more = 0, int morePercent = 0)
    {
        (float value, float percent) = type == PlayerStatsType.Attack
            ? (Sum(stats => stats.Attack), Sum(stats => stats.AttackModifier))
            : (Sum(stats => stats.Health), Sum(stats => stats.HealthModifier));
        value += more;
        return MathF.Truncate(value + (value * (percent + morePercent) / 100));
    }

    private float Sum(Func<CombinedPlayerStats, float> part) => (float)providers.Sum(provider => (double)part(provider.ProvideCurrent()));
}

/// <summary>What the hero has by himself.</summary>
[Install]
internal sealed class DefaultPlayerStatsProvider : IPlayerStatsProvider
{
    public CombinedPlayerStats ProvideCurrent() => new(Heroes.Attack, Heroes.Hp);
}

[AnalyticsEventRouter]
public sealed class PlayerAnalyticsRouter : BaseAnalyticsEventRouter
{
    public PlayerAnalyticsRouter(IPlayerStatsGetter player) => player.StatsUpdated += () => Report(() =>
    {
        Analytics.SetUserProperty("char_hp", player.Health);
        Analytics.SetUserProperty("char_atk", player.Attack);
        Analytics.SetUserProperty("char_def", player.Defence);
    });
}
