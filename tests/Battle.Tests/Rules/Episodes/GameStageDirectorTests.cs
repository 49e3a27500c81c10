/*
 * Drives the stage clock by hand with ticks of one second and checks when it moves. It stands
 * before the start, in a pause, during a boss fight and after a stop, and jumps are kept within
 * the stage.
 */
using Keystave.Injection;

namespace Brightloom.Vantra.Battle.Tests.Rules.Episodes;

public class GameStageDirectorTests
{
    [Fact]
    public void The_clock_stands_in_a_pause_and_while_a_boss_is_fought()
    {
        using var battle = new TestBattle();
        var director = battle.Get<GameStageDirector>();
        director.Resume();
        director.Tick(1);
        Assert.Equal(0, director.Time);

        director.Start(new StageData("episode.workshop", BattleMode.Default, 1));
        director.Tick(1);
        director.Pause();
        director.Tick(1);
        director.Resume();
        director.Tick(1);
        // Three ticks since the start, of which the one in the pause doesn't count.
        Assert.Equal(2, director.Time);

        var boss = new BossWaveBehaviour(new StageCompoundConfig(), new WaveParameters { Id = 99, SpawnableId = "round" })
        {
            PresetSpawnZone = new PointSpawnZonesOptions { Points = [new SpawnPoint(default, default)] },
        };
        // The behaviour is made by hand and gets its services here, so this has to come before
        // Start.
        battle.Get<Container>().Inject(boss);
        boss.Start();
        // Resume lifts a pause but not the hold of the boss fight; that takes OnEndFight.
        director.Resume();
        director.Tick(1);
        Assert.Equal(2, director.Time);
        ((IBossFightListener)battle.Get<IBossFightEventEmitter>()).OnEndFight();
        director.Tick(1);
        Assert.Equal(3, director.Time);

        director.RewindTo(-5);
        Assert.Equal(0, director.Time);
        director.RewindTo(9999);
        // A jump ends one second before the end at the latest, so the stage can still run out by
        // itself.
        Assert.Equal(director.Duration - 1, director.Time);
        director.Stop();
        director.Tick(1);
        Assert.Equal(0, director.Time);
    }
}
