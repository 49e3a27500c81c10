using Brightloom.Vantra.Tools.Screens.Battle;
using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Tests.Rules.Episodes;

public class NightTests
{
    /// <summary>With a hero as strong as the night expects him.</summary>
    [Theory]
    [InlineData("workshop", 10, 364)]
    [InlineData("market", 17, 454)]
    [InlineData("gardens", 24, 454)]
    [InlineData("snow", 33, 544)]
    [InlineData("canal", 44, 544)]
    [InlineData("theatre", 68, 544)]
    [InlineData("loom", 149, 544)]
    public void A_night_plays_from_its_first_enemy_to_its_last_wave(string episode, int attack, float end)
    {
        using var night = new SampleNight(episode, attack: attack);
        var crowds = new List<int>();
        int criticalHits = 0;
        while (!night.IsWon && night.Time < end + 10)
        {
            night.Step();
            foreach (VisualHit hit in night.World.Systems.Get<DamageOnCollisionSystem>().Hits)
            {
                criticalHits += hit.Critical ? 1 : 0;
            }

            if (!night.Get<BossInfoProvider>().IsFighting)
            {
                crowds.Add(night.Alive);
            }
        }

        Assert.Equal(end, night.Time, 0.1);
        int waves = night.Get<IMultiConfig<IStageCompoundConfig>>().GetById(episode)!.StageConfig.Values.Count;
        Assert.Equal(Enumerable.Range(1, waves), night.Get<WavesTracker>().Waves.Keys.Order());
        Assert.All(night.Get<WavesTracker>().Waves, wave => Assert.InRange(wave.Value.Own.Spawned, 1, 5000));

        // Never lonely for long, never more than can be told apart.
        Assert.InRange(crowds.Skip(15 * 60).Count(alive => alive < 5), 0, 10 * 60);
        IReadOnlyList<float> fights = night.Get<StageBossFightTimeline>().Durations;
        Assert.Equal(3, fights.Count);
        Assert.All(fights, seconds => Assert.InRange(seconds, 15, 120));
        Assert.InRange(crowds.Max(), 50, 900);
        Assert.NotEqual(0, criticalHits);
    }
}
