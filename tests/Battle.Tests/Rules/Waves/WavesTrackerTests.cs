/*
 * Lets the enemies of one wave leave in different ways and checks that WavesTracker books each
 * under the right heading. It notices births and deaths during battle steps, so every change is
 * followed by some.
 */
namespace Brightloom.Vantra.Battle.Tests.Rules.Waves;

public class WavesTrackerTests
{
    [Fact]
    public void Each_wave_knows_how_its_enemies_left()
    {
        using var battle = new TestBattle();
        var director = battle.Get<GameStageDirector>();
        Entity[] creeps = [.. Enumerable.Range(0, 4).Select(i => battle.AddCreep(new(30 + (i * 3), 0), hp: 12.5f))];
        Entity summon = battle.AddCreep(new(60, 0));
        Entity stranger = battle.AddCreep(new(70, 0));
        Array.ForEach([.. creeps, summon], creep => battle.Of<WaveId>(creep).Number = 5);
        battle.World.Add(summon, default(SummonTag));
        battle.Steps(1);
        // The entry is fetched once and read again at the end, so it has to follow later changes.
        TrackedWave wave = Assert.Single(battle.Get<WavesTracker>().Waves, entry => entry.Key == 5).Value;
        Assert.Equal((4, 4, 1), (wave.Own.Spawned, wave.Own.Alive, wave.Summons.Alive));

        battle.AddShot(new(30, 0), damage: 1000);
        battle.Steps(5);
        battle.World.Add(creeps[1], default(DestroyEntityTag));
        battle.World.Add(creeps[2], default(KilledWhenBossPrepareTag));
        battle.World.Add(creeps[2], default(DestroyEntityTag));
        battle.World.Add(stranger, default(DestroyEntityTag));
        battle.Steps(2);
        // One of the four still lives, so the wave has no end yet.
        Assert.Null(wave.Own.DestroyTime);
        battle.World.Add(creeps[3], default(DestroyEntityTag));
        battle.Steps(2);

        // One was shot and two were removed with 12.5 hit points each, making 25; the one cleared
        // for the boss is booked separately. The living summon keeps its own side open, and the
        // stranger opens no entry.
        Assert.Equal((1, new RemovedEnemies(2, 25), new RemovedEnemies(1, 12.5f)), (wave.Killed, wave.Removed, wave.RemovedForBoss));
        Assert.Equal((director.Time, null), (wave.Own.DestroyTime, wave.Summons.DestroyTime));
        Assert.Single(battle.Get<WavesTracker>().Waves);
    }
}
