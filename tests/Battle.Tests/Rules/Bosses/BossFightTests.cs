/*
 * Follows a boss fight from the moment a boss is sent until the last one is gone, through the
 * services that report on it. SampleBoss.Send starts the fight, the arena is emptied, and the
 * bosses appear only some steps later. While any of them lives, the stage clock of
 * GameStageDirector stands at zero; it runs once the fight is over. Bosses are killed by adding
 * DestroyEntityTag, which takes effect in the steps that follow.
 */
using Keystave.Injection;

namespace Brightloom.Vantra.Battle.Tests.Rules.Bosses;

public class BossFightTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_fight_empties_the_arena_and_lasts_until_no_boss_is_left(int bosses)
    {
        using var battle = new TestBattle();
        battle.World.Create(StageEntity.Create(StageBoundariesData.Unrestricted));
        var director = battle.Get<GameStageDirector>();
        director.Start(new StageData("episode.workshop", BattleMode.Default, 1));
        Entity creep = battle.AddCreep(new Vector2(5, 5));
        for (int i = 0; i < bosses; i++)
        {
            SampleBoss.Send(battle.Get<Container>(), "boss_spindle");
        }

        // Five steps are enough to remove the creep but too few for a boss to appear, so the
        // providers still have to report that there is none.
        battle.Steps(5);
        Assert.False(battle.World.Exists(creep));
        Assert.Equal(0, battle.World.Of<BossTag>().Count);
        Assert.Equal(default, battle.Get<BossOnStage>().GetBossOnStage());
        battle.Steps(120);
        Assert.Equal(bosses, battle.World.Of<BossTag>().Count);

        var health = battle.Get<BossHpProvider>();
        List<Entity> all = battle.All<BossTag>();
        Assert.Equal(new BossOnStageData(true, battle.Of<LocalTransform>(all[0]).Point), battle.Get<BossOnStage>().GetBossOnStage());
        battle.Of<HitPoints>(all[0]).HitWith(80, default);
        battle.Steps(1);
        // Each boss has 320 health, and the provider sums them up. With two bosses, a hit of 80
        // leaves 560 of 640, which is 0.875 or 1 - 0.25 / 2.
        Assert.Equal((320 * bosses) - 80, health.Value);
        Assert.Equal(1 - (0.25f / bosses), health.Percent);

        Entity companion = battle.World.Create();
        battle.World.Add<KillWithBoss>(companion);
        Entity wall = battle.World.Create();
        // Half a second is 30 steps: the wall has to outlive the two steps after the last death
        // and be gone 35 steps later, while the companion without a delay goes at once.
        battle.World.Add(wall, new KillWithBoss { Delay = 0.5f });
        float least = health.Percent;
        // The checks come before each kill, so with two bosses the second round proves that one
        // death neither ends the fight nor starts the clock. The share of health must not rise
        // when a dead boss drops out of the sum.
        foreach (Entity boss in all)
        {
            Assert.InRange(health.Percent, 0, least);
            least = health.Percent;
            Assert.True(battle.Get<BossInfoProvider>().IsFighting);
            Assert.True(battle.World.Exists(companion));
            Assert.Equal(0, director.Time);
            battle.World.Add(boss, default(DestroyEntityTag));
            battle.Steps(2);
        }

        Assert.False(battle.Get<BossInfoProvider>().IsFighting);
        Assert.Equal(1, battle.Get<BossInfoProvider>().BossIndex);
        // With no boss left, the value is -1 and not 0, while the share is 0.
        Assert.Equal((-1, 0), (health.Value, health.Percent));
        Assert.Equal((false, true), (battle.World.Exists(companion), battle.World.Exists(wall)));
        battle.Steps(35);
        Assert.False(battle.World.Exists(wall));
        Assert.True(director.Time > 0);
    }

    [Fact]
    public void For_a_boss_whom_nobody_knows_the_night_does_not_stop()
    {
        using var battle = new TestBattle();
        var director = battle.Get<GameStageDirector>();
        director.Start(new StageData("episode.workshop", BattleMode.Default, 1));
        // The exception has to come before any state of the fight is set, or the clock would stay
        // stopped for a boss who never arrives. Sixty steps are one second, which the clock then
        // shows.
        Assert.Throws<ArgumentException>(() => SampleBoss.Send(battle.Get<Container>(), "boss_unknown"));
        battle.Steps(60);
        Assert.Equal((1, false), (MathF.Round(director.Time), battle.Get<BossInfoProvider>().IsFighting));
    }

    [Fact]
    public void What_a_boss_shoots_with_his_last_breath_ends_with_him()
    {
        using var battle = new TestBattle();
        battle.World.Create(StageEntity.Create(StageBoundariesData.Unrestricted));
        SampleBoss.Send(battle.Get<Container>(), "boss_pincushion");
        // Waiting for the state itself, rather than for a number of steps, puts the kill exactly
        // between the weapon's arrival and its first shot.
        while (battle.World.Of<ActivateWeaponState>().Count == 0)
        {
            battle.Steps(1);
        }

        // The weapon is there and will shoot in the next step, in which he falls.
        battle.World.Add(battle.World.Of<BossTag>().Only(), default(DestroyEntityTag));
        battle.Steps(1);
        Assert.Equal(0, battle.World.Of<LaunchedFromWeapon>().Count);
        // The second look catches shots that would appear only after the boss has been removed.
        battle.Steps(2);
        Assert.Equal(0, battle.World.Of<LaunchedFromWeapon>().Count);
    }
}
