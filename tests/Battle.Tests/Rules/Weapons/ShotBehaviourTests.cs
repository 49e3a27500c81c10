/*
 * Checks what single components do to a shot after it has been launched: how they set its damage,
 * size and place, and how it ends. Most tests put a bare shot into the battle with AddShot, add
 * the components in question by hand and step the battle, so no weapon has to fire first. The last
 * one lets a real creep shoot and a real skill answer.
 */
using Brightloom.Engine.Input;
using Brightloom.Vantra.Battle.Content;

namespace Brightloom.Vantra.Battle.Tests.Rules.Weapons;

public sealed class ShotBehaviourTests
{
    [Fact]
    public void Damage_follows_the_heros_attack_or_his_healing()
    {
        using var battle = new TestBattle();
        Entity[] shots = [battle.AddShot(new(50, 0)), battle.AddShot(new(50, 0)), battle.AddShot(new(50, 0))];
        battle.World.Add(shots[0], new AdjustDamage { Multiplier = 2 });
        battle.World.Add(shots[1], new AdjustDamageToHealing { Multiplier = 3 });
        battle.World.Add(shots[2], new AdjustDamageToHealing { Multiplier = 3, Once = true });
        // The hit comes before the healing, so that there is lost health for the 5 points to fill.
        battle.Of<HitPoints>(battle.Hero).HitWith(50, DamageType.Melee);
        battle.Of<HitPoints>(battle.Hero).Heal(5);
        battle.Steps(1);
        battle.Of<PlayerAttackReference>(battle.Hero).Modifier = 0.5f;
        battle.Steps(1);
        // The first shot doubles an attack of 10 that was raised by half, which makes 30, and it
        // follows the change made between the two steps. The second takes the 5 points healed
        // three times, 15. The one marked Once stands at 0 after the second step.
        Assert.Equal([30, 15, 0], shots.Select(shot => battle.Of<DamageAmount>(shot).Value));
    }

    [Fact]
    public void A_shot_grows_to_its_size()
    {
        using var battle = new TestBattle();
        Entity shot = battle.AddShot(new(50, 0));
        battle.Of<LocalTransform>(shot).Scale = 3;
        // The scale set before is the size to grow to. Half a second is 30 frames: the first step
        // shows 0, 15 more reach half of 3, and the last 20 go past the end, where the component
        // is removed.
        battle.World.Add(shot, new GrowIn { Duration = 0.5f });
        battle.Steps(1);
        Assert.Equal(0, battle.Of<LocalTransform>(shot).Scale);
        battle.Steps(15);
        Assert.Equal(1.5f, battle.Of<LocalTransform>(shot).Scale, 3);
        battle.Steps(20);
        Assert.Equal(3, battle.Of<LocalTransform>(shot).Scale);
        Assert.False(battle.World.Of<GrowIn>().Has(shot));
    }

    [Fact]
    public void A_shot_ends_where_it_was_thrown_and_its_weapon_is_ready_again()
    {
        using var battle = new TestBattle();
        Entity weapon = battle.World.Create();
        // The weapon has nothing but its timer, so nothing counts it down and only the end of the
        // shot can bring the 5 to 0.
        battle.World.Add(weapon, new ShotTimer { Value = 5 });
        Entity shot = battle.AddShot(new(50, 0));
        battle.World.Add(shot, new LaunchedFromWeapon { Value = weapon });
        battle.World.Add(shot, new MoveSpeed(6));
        battle.World.Add(shot, new MoveInDirection { TargetDirection = Vector2.UnitX });
        battle.World.Add(shot, new MovingTarget { Position = new(52, 0) });
        battle.World.Add(shot, default(DestroyWhenNearTarget));
        battle.World.Add(shot, default(ResetTimerOnDestroy));
        // At speed 6 the 2 units to the target take a third of a second, 20 frames. After 15 the
        // shot is still on its way and the timer untouched.
        battle.Steps(15);
        Assert.Equal(5, battle.Of<ShotTimer>(weapon).Value);
        battle.Steps(5);
        Assert.False(battle.World.Exists(shot));
        Assert.Equal(0, battle.Of<ShotTimer>(weapon).Value);
    }

    [Fact]
    public void A_swing_stays_in_the_hand_of_a_running_hero()
    {
        using var battle = new TestBattle();
        battle.Steps(1);
        Entity swing = battle.AddShot(new(1, 2));
        battle.World.Add(swing, default(AddPlayerMoveDelta));
        battle.Loop.Input.KeyDown(Key.Right);
        battle.Steps(30);
        Vector2 hero = battle.Of<LocalTransform>(battle.Hero).Point;
        // Makes sure that the hero really ran; if he stood still, the swing would keep its offset
        // without any help.
        Assert.True(hero.X > 2);
        Assert.True(Vector2.Distance(hero + new Vector2(1, 2), battle.Of<LocalTransform>(swing).Point) < 0.01f);
    }

    [Fact]
    public void A_swing_beats_away_what_enemies_shoot()
    {
        using var battle = new TestBattle();
        Entity creep = battle.World.Create(battle.Get<CreepTemplates>().Get(Creeps.All.First(kind => kind.Weapon is not null).Name));
        battle.Of<LocalTransform>(creep).Point = new(2.8f, 0);
        battle.Steps(65);
        // One enemy shot must be in the air before the bat is swung, or finding none afterwards
        // would prove nothing.
        Assert.Equal(1, battle.World.Of<DamageDestroyableTag>().Count);
        battle.Get<SkillsActivator>().Activate(new Skill(SkillTypes.Bat, 1));
        battle.Steps(5);
        Assert.Equal(0, battle.World.Of<DamageDestroyableTag>().Count);
        // Full health shows that the shot was beaten away and didn't vanish by hitting the hero.
        Assert.Equal(100, battle.Of<HitPoints>(battle.Hero).Value);
    }
}
