/*
 * Checks the sums that the counters of waves keep when enemies appear, die and come back, calling
 * them directly without a battle.
 */
namespace Brightloom.Vantra.Battle.Tests.Rules.Waves;

public sealed class WaveCountersTests
{
    [Fact]
    public void Counters_follow_births_deaths_and_replacements()
    {
        var waves = new Items<WaveData>();
        waves.UpdateSpawnAmount(wave: 7, amount: 2, countsOverall: true);
        waves.UpdateSpawnAmount(wave: 7, amount: 3, countsOverall: true);
        waves.UpdateSpawnAmount(wave: 8, amount: 5, countsOverall: false);
        waves.UpdateKilledAmount(7, needsQuickRespawn: false);
        waves.UpdateKilledAmount(7, needsQuickRespawn: true);
        waves.UpdateKilledAmount(8, needsQuickRespawn: false);
        waves.UpdateKilledAmount(99, needsQuickRespawn: false);

        // Wave 7 has 2 + 3 - 2 = 3 and wave 8 has 5 - 1 = 4, but 8 is left out of the overall sum.
        // The unknown wave 99 is passed over. One death asked for a quick respawn, and returning
        // it lifts both sums to 4.
        Assert.Equal((3, 4, 0), (waves.GetAmountAlive(7), waves.GetAmountAlive(8), waves.GetAmountAlive(99)));
        Assert.Equal(3, waves.GetOverallAmountAlive());
        waves.UpdateReturnedAmount(7, waves.GetQuickRespawnAmount(7));
        Assert.Equal((4, 4), (waves.GetAmountAlive(7), waves.GetOverallAmountAlive()));
    }
}
