namespace Brightloom.Vantra.Battle.Tests.Rules.Waves;

public sealed class WaveCountersTests
{
    [Fact]
    public void Counters_follow_births_deaths_and_replacements()
    {
        var waves = new Items<WaveData>();
        for (int i = 0; i < 5; i++)
        {
            waves.UpdateSpawnAmount(wave: 7, countsOverall: true);
            waves.UpdateSpawnAmount(wave: 8, countsOverall: false);
        }

        waves.UpdateKilledAmount(7, needsQuickRespawn: false);
        waves.UpdateKilledAmount(7, needsQuickRespawn: true);
        waves.UpdateKilledAmount(8, needsQuickRespawn: false);
        waves.UpdateKilledAmount(99, needsQuickRespawn: false);

        Assert.Equal((3, 4, 0), (waves.GetAmountAlive(7), waves.GetAmountAlive(8), waves.GetAmountAlive(99)));
        Assert.Equal(3, waves.GetOverallAmountAlive());
        Assert.Equal((1, 0), (waves.PopQuickRespawnAmount(7), waves.PopQuickRespawnAmount(7)));
    }
}
