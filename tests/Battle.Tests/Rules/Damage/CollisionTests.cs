/*
 * Checks when touching shots and creeps hurt, how often, and what ends a shot. Bodies are placed
 * on top of each other, so no aiming or flight is involved except in the test of the dart. Physics
 * reports a touch one step before it does harm, which is why the step counts are a little higher
 * than the hits or delays they stand for. Damage is mostly 1, so lost health gives the number of
 * hits.
 */
namespace Brightloom.Vantra.Battle.Tests.Rules.Damage;

public sealed class CollisionTests
{
    [Theory]
    [InlineData(false, 0, 10)]
    [InlineData(true, 0, 1)]
    [InlineData(false, 0.05f, 4)] // Every third or fourth frame: the pause begins after the hit.
    public void A_touch_hurts_every_frame_or_once_or_after_a_while(bool once, float skipSeconds, int hits)
    {
        using var battle = new TestBattle();
        Entity creep = battle.AddCreep(new Vector2(5, 0));
        Entity shot = battle.AddShot(new Vector2(5, 0), damage: 1, once);
        // Zero stands for no pause at all, so the component is left out and the shot hurts in
        // every frame.
        if (skipSeconds > 0)
        {
            battle.World.Add(shot, new SkipDamageWeapon { Delay = skipSeconds });
        }

        // The physics sees the touch in the first step; it hurts from the next on.
        battle.Steps(11);
        Assert.Equal(100 - hits, battle.Of<HitPoints>(creep).Value);
    }

    [Fact]
    public void A_touch_is_forgotten_when_it_ends_and_hurts_anew_when_it_comes_back()
    {
        using var battle = new TestBattle();
        Entity creep = battle.AddCreep(new Vector2(5, 0));
        Entity shot = battle.AddShot(new Vector2(5, 0), damage: 1, oncePerCollision: true);
        battle.Steps(4);
        // The list is read again after later steps, so it has to show the touches as they are then
        // and not as they were here.
        Items<DamagingCollision> touches = battle.Of<Items<DamagingCollision>>(shot);
        Assert.Equal(2 / 60f, touches[0].Duration, 4);

        battle.Of<LocalTransform>(shot).Point = new Vector2(-5, 0);
        battle.Steps(2);
        Assert.Equal(0, touches.Count);

        battle.Of<LocalTransform>(shot).Point = new Vector2(5, 0);
        battle.Steps(3);
        // One hit for each of the two touches. A touch that was not forgotten would leave 99.
        Assert.Equal(98, battle.Of<HitPoints>(creep).Value);
    }

    [Fact]
    public void A_creep_bites_the_hero_at_its_own_pace()
    {
        using var battle = new TestBattle();
        Entity creep = battle.AddCreep(new Vector2(0.3f, 0));
        battle.Of<DamageAmount>(creep).BaseValue = 10;
        // One bite of 10 falls into each half second, although the two touch all the time.
        battle.Steps(30);
        Assert.Equal(90, battle.Of<HitPoints>(battle.Hero).Value);
        battle.Steps(30);
        Assert.Equal(80, battle.Of<HitPoints>(battle.Hero).Value);

        battle.Get<CoreFeatures>().Switch(CoreFeature.ReceiveDamage, false);
        // A new creep has no pause from an earlier bite to wait for, so only the switched-off
        // feature can keep the hero at 80.
        battle.AddCreep(new Vector2(-0.3f, 0));
        battle.Steps(10);
        Assert.Equal(80, battle.Of<HitPoints>(battle.Hero).Value);
    }

    [Fact]
    public void What_the_hero_has_in_luck_counts_once()
    {
        using var battle = new TestBattle();
        SetModifierSystem stats = battle.World.Systems.Get<SetModifierSystem>();
        // A chance of 1 takes the luck out of the roll, so the damage can be foretold exactly.
        stats.Request(new StatChange(ModifierType.CritChance, 1, "test"));
        stats.Request(new StatChange(ModifierType.CritMultiplier, 0.5f, "test"));
        battle.Get<SkillsActivator>().Activate(new Skill(SkillTypes.Dart, 1));
        Entity creep = battle.AddCreep(new Vector2(3, 0), hp: 1000);
        battle.Steps(30);

        float attack = battle.Of<PlayerAttackReference>(battle.Hero).Attack * 1.3f;
        // The dart multiplies by 1.3 and the critical hit by 2.5, with the added 0.5 in it. For an
        // attack of 10 that makes 32.5; counting the bonus twice would give more.
        Assert.Equal(1000 - (attack * 2.5f), battle.Of<HitPoints>(creep).Value, 2);
    }

    [Theory]
    [InlineData(true, 0, 1)]
    [InlineData(false, 2, 2)]
    public void A_shot_ends_with_its_last_hit(bool endsWithHit, int hitsToDestroy, int hurt)
    {
        using var battle = new TestBattle();
        // All three creeps overlap the shot at once, so those left unhurt show that it stops
        // within a single step of hits.
        Entity[] creeps = [battle.AddCreep(new Vector2(5, 0)), battle.AddCreep(new Vector2(5.2f, 0)), battle.AddCreep(new Vector2(4.8f, 0))];
        Entity shot = battle.AddShot(new Vector2(5, 0), damage: 1, oncePerCollision: true);
        if (endsWithHit)
        {
            battle.World.Add(shot, default(DestroyOnCollision));
        }
        else
        {
            battle.World.Add(shot, new CollisionHitsToDestroy(hitsToDestroy));
        }

        battle.Steps(4);
        Assert.False(battle.World.Exists(shot));
        Assert.Equal(hurt, creeps.Count(creep => battle.Of<HitPoints>(creep).Value < 100));
    }

    /// <summary>
    /// 0.17 seconds are 10.2 steps, so 11 whole ones, and 0.07 are 4.2, so 5. Both shots live two
    /// steps longer than that, which gives 13 and 7.
    /// </summary>
    [Theory]
    [InlineData(false, 13)]
    [InlineData(true, 7)]
    public void A_touch_ends_a_shot_only_when_it_is_armed_or_after_a_while(bool isTimed, int steps)
    {
        using var battle = new TestBattle();
        battle.AddCreep(new Vector2(5, 0));
        Entity shot = battle.AddShot(new Vector2(5, 0));
        if (isTimed)
        {
            battle.World.Add(shot, new AutoDestroyOnCollision { Delay = 0.07f, CollideWith = CollisionLayers.Enemy });
        }
        else
        {
            battle.World.Add(shot, default(DestroyOnCollision));
            battle.World.Add(shot, new DelayBeforeDestroyOnCollision { Value = 0.17f });
        }

        int lived = 0;
        // The limit of 100 turns a shot that never ends into a failed comparison instead of an
        // endless loop.
        for (; battle.World.Exists(shot) && lived < 100; lived++)
        {
            battle.Steps(1);
        }

        Assert.Equal(steps, lived);
    }
}
