/*
 * Checks how PlayerStatsGetter combines the stats of several sources. A small factory wraps the
 * given stats in providers, so the getter runs without a lobby. Attack and health are compared
 * with worked-out values, defence and additional heal with plain sums.
 */
using Brightloom.Vantra.Meta.Progression;
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Vantra.Tests.Meta.Progression;

public sealed class PlayerStatsTests
{
    /// <summary>
    /// In the second row attack adds up to 35, and 10 percent more makes 38.5, which is cut to 38;
    /// health adds up to 350, and 15 percent more makes 402.5, cut to 402. In the third, 5 and -10
    /// percent bring an attack of 10 down to 9.
    /// </summary>
    public static TheoryData<CombinedPlayerStats[], int, float> Sources => new()
    {
        { [new(10, 100)], 10, 100 },
        { [new(10, 100), new(5, 50, Defence: 3), new(20, 200, AdditionalHeal: 2), new(AttackModifier: 10, HealthModifier: 15)], 38, 402 },
        { [new(10, 100), new(AttackModifier: 5), new(AttackModifier: -10, HealthModifier: -1)], 9, 99 },
    };

    [Theory]
    [MemberData(nameof(Sources), DisableDiscoveryEnumeration = true)]
    public void Percents_raise_the_sum_of_all_sources_and_parts_of_a_point_are_lost(CombinedPlayerStats[] sources, int attack, float health)
    {
        var stats = new PlayerStatsGetter(new Factory(sources));
        Assert.Equal((attack, health), (stats.Attack, stats.Health));
        Assert.Equal((sources.Sum(source => source.Defence), sources.Sum(source => source.AdditionalHeal)), (stats.Defence, stats.AdditionalHeal));
    }

    private sealed class Factory(CombinedPlayerStats[] sources) : IAttributedInstancesFactory<InstallAttribute, IPlayerStatsProvider>
    {
        public IEnumerable<IPlayerStatsProvider> GetInstances() => sources.Select(source => new Source(source));
    }

    private sealed record Source(CombinedPlayerStats Stats) : IPlayerStatsProvider
    {
        public CombinedPlayerStats ProvideCurrent() => Stats;
    }
}
