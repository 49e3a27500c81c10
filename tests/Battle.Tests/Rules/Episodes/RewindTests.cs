/*
 * Checks the tool with which a tester jumps through a night. ReadTime turns the typed text into
 * seconds. The long test starts the first night, jumps to just before each boss, then back into
 * the crowd and finally to the start. After each jump it looks at what the old moment has left
 * behind: enemies, the boss fight, experience and waves.
 */
using Brightloom.Vantra.Tools.Rewind;
using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Tests.Rules.Episodes;

public sealed class RewindTests
{
    /// <summary>
    /// With a colon it is minutes and seconds, so 1:30 is 60 + 30 = 90; without one it is seconds.
    /// Text that can't be read gives null, not an exception.
    /// </summary>
    [Theory]
    [InlineData("10:00", 600f)]
    [InlineData(" 1:30 ", 90f)]
    [InlineData("600", 600f)]
    [InlineData("12.5", 12.5f)]
    [InlineData("abc", null)]
    [InlineData("", null)]
    public void A_time_may_be_written_in_both_ways(string text, float? seconds) => Assert.Equal(seconds, RewindPanel.ReadTime(text));

    [Fact]
    public void A_tester_jumps_from_one_boss_to_the_next_and_back_into_the_crowd()
    {
        using var battle = new TestBattle();
        battle.World.Create(StageEntity.Create(StageBoundariesData.Unrestricted));
        // So much health that no enemy can end the run in the middle of the test.
        battle.World.Add(battle.Hero, new HitPoints(float.MaxValue));
        List<WaveRecord> waves = battle.Get<IMultiConfig<IStageCompoundConfig>>().GetById("workshop")!.StageConfig.Values;
        // Set before the start, so that enemies of past waves are gone within the few steps after
        // a jump.
        waves.ForEach(wave => wave.DespawnPeriod = 0.1f);
        battle.Get<GameStageDirector>().Start(new StageData("episode.workshop", BattleMode.Default, 1));
        var fight = battle.Get<BossInfoProvider>();
        var rewinder = battle.Create<StageRewinder>();
        Assert.Equal(360, rewinder.Length);
        Assert.Equal([120, 240, 360], rewinder.Bosses);
        Assert.Equal((waves.Find(wave => wave.Number == 3)!.Start, null), (rewinder.TryGetTimeFor(3), rewinder.TryGetTimeFor(99)));
        battle.Steps(300);
        Assert.True(battle.World.Of<EnemyTag>().Count > 0);

        foreach (float start in rewinder.Bosses)
        {
            // One second early: three steps later the field must be empty, and the boss comes
            // within the 240 steps after that. The clock then stands at his start time, which is
            // why the rounded time equals it.
            rewinder.RewindTo((int)start - 1, share: 0);
            battle.Steps(3);
            Assert.Equal((0, false), (battle.World.Of<EnemyTag>().Count, fight.IsFighting));
            battle.Steps(240);
            Assert.Equal((1, true, start), (battle.World.Of<BossTag>().Count, fight.IsFighting, MathF.Floor(rewinder.Time)));
        }

        rewinder.RewindTo(60, share: 0);
        battle.Steps(600);
        Assert.False(fight.IsFighting);
        // Ten seconds of steps after the jump to 60 bring the clock to about 70, so it no longer
        // stands still for the boss.
        Assert.InRange(rewinder.Time, 69, 71);
        // With a share of 0 the jumps grant no experience for the time they skip; the call below
        // asks for half of it.
        Assert.Equal(1, battle.Get<StageExperience>().Level);

        Assert.InRange(rewinder.RewindTo(110, share: 0.5f), 10, 200);

        // The first waves are over, but they come again.
        rewinder.RewindTo(0, share: 0);
        battle.Steps(60);
        Assert.DoesNotContain(battle.World.Of<Items<WaveData>>().Single().AsSpan().ToArray(), wave => wave.IsDespawning);
    }
}
