using Brightloom.Vantra.Battle.Rules.Bosses;
using Brightloom.Vantra.Tools.Screens.Battle;

namespace Brightloom.Vantra.Battle.Tests.Rules.Episodes;

public class NightTests
{
    [Theory]
    [InlineData("workshop", 20, 364)]
    [InlineData("market", 22, 454)]
    [InlineData("gardens", 22, 454)]
    [InlineData("snow", 22, 544)]
    public void A_night_plays_from_its_first_enemy_to_its_last_wave(string episode, int waves, float end)
    {
        using var night = new SampleNight(episode);
        var crowds = new List<int>();
        while (!night.IsWon && night.Time < end + 10)
        {
            night.Step();
            if (!night.Get<BossInfoProvider>().IsFighting)
            {
                crowds.Add(night.Alive);
            }
        }

        Assert.Equal(end, night.Time, 0.1);
        Assert.Equal(Enumerable.Range(1, waves), night.Get<WavesTracker>().Waves.Keys.Order());
        Assert.All(night.Get<WavesTracker>().Waves, wave => Assert.InRange(wave.Value.Own.Spawned, 1, 2000));

        // Never lonely for long, never more than can be told apart.
        Assert.InRange(crowds.Skip(15 * 60).Count(alive => alive < 5), 0, 10 * 60);
        Assert.Equal(3, night.Get<BossInfoProvider>().BossIndex);
        Assert.InRange(crowds.Max(), 50, 200);
    }
}
