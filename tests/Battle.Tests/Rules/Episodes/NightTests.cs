/*
 * Plays seven nights in full, without drawing them, and checks that they run as their tables plan.
 * Play steps one night until it is won and gathers numbers on the way; Check then compares them
 * with the plan. The nights run in parallel, each with a SampleNight of its own, and share nothing
 * but the array of results.
 */
using Brightloom.Vantra.Tools.Screens.Battle;
using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Tests.Rules.Episodes;

public class NightTests
{
    /// <summary>Each with a hero as strong as it expects him. They take seconds, so they are played side by side.</summary>
    [Fact]
    public void A_night_plays_from_its_first_enemy_to_its_last_wave()
    {
        (string Episode, int Attack, float End)[] nights =
        [
            ("workshop", 10, 364),
            ("market", 17, 454),
            ("gardens", 24, 454),
            ("snow", 33, 544),
            ("canal", 44, 544),
            ("theatre", 68, 544),
            ("loom", 149, 544),
        ];
        var played = new PlayedNight[nights.Length];
        // Each run writes only to the slot of its own index, so no lock is needed. The checks wait
        // until all are done.
        Parallel.For(0, nights.Length, i => played[i] = Play(nights[i].Episode, nights[i].Attack, nights[i].End));

        Assert.All(played, Check);
    }

    private static PlayedNight Play(string episode, int attack, float end)
    {
        using var night = new SampleNight(episode, attack: attack);
        var crowds = new List<int>();
        int criticalHits = 0;
        // A night that isn't won is broken off once its clock is 10 seconds past the planned end,
        // and then fails on its end time in Check.
        while (!night.IsWon && night.Time < end + 10)
        {
            night.Step();
            // Read after each step, as the loop counts the critical hits step by step.
            foreach (VisualHit hit in night.World.Systems.Get<DamageOnCollisionSystem>().Hits)
            {
                criticalHits += hit.Critical ? 1 : 0;
            }

            if (!night.Get<BossInfoProvider>().IsFighting)
            {
                // One entry is one step, so the 15 * 60 entries skipped in Check are the first 15
                // seconds, and up to 10 seconds with fewer than five enemies are allowed in all.
                crowds.Add(night.Alive);
            }
        }

        int waves = night.Get<IMultiConfig<IStageCompoundConfig>>().GetById(episode)!.StageConfig.Values.Count;
        return new PlayedNight(
            episode, end, night.Time, waves, night.Get<WavesTracker>().Waves, crowds, night.Get<StageBossFightTimeline>().Durations, criticalHits);
    }

    private static void Check(PlayedNight night)
    {
        Assert.Equal(night.PlannedEnd, night.End, 0.1);
        // The numbers must run from 1 without a gap, so a wave that never began is noticed.
        Assert.Equal(Enumerable.Range(1, night.PlannedWaves), night.Waves.Keys.Order());
        Assert.All(night.Waves, wave => Assert.NotEqual(0, wave.Value.Own.Spawned));

        // Never lonely for long, and no crowd that grows without end: even a hero who fells hardly anybody meets only 1,200.
        Assert.InRange(night.Crowds.Skip(15 * 60).Count(alive => alive < 5), 0, 10 * 60);
        Assert.InRange(night.Crowds.Max(), 50, 2000);
        Assert.Equal(3, night.BossFights.Count);
        // Under 5 seconds a boss would be no fight, and over 300 the hero would be too weak for
        // the night.
        Assert.All(night.BossFights, seconds => Assert.InRange(seconds, 5, 300));
        Assert.NotEqual(0, night.CriticalHits);
    }

    /// <param name="Crowds">How many were there in each step without a boss.</param>
    private sealed record PlayedNight(
        string Episode,
        float PlannedEnd,
        float End,
        int PlannedWaves,
        IReadOnlyDictionary<int, TrackedWave> Waves,
        List<int> Crowds,
        IReadOnlyList<float> BossFights,
        int CriticalHits);
}
