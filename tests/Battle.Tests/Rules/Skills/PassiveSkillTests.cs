/*
 * Follows passive skills and the modifiers behind them to where they take effect: the
 * StatModifiers, the hero's hit points, and shots and fields in the world. Most tests activate a
 * skill and take a few steps before they read, so that the change can reach the entities. The last
 * one sets the modifiers directly and compares the path of the same shot with and without them.
 */
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Content.Bosses;

namespace Brightloom.Vantra.Battle.Tests.Rules.Skills;

public sealed class PassiveSkillTests
{
    /// <summary>
    /// ReduceEnemyDamage has two rows because the one skill changes two modifiers.
    /// </summary>
    [Theory]
    [InlineData("IncreaseAttack", ModifierType.AttackDamage, 0.4f)]
    [InlineData("ReduceEnemyDamage", ModifierType.DamageReductionMelee, 0.4f)]
    [InlineData("ReduceEnemyDamage", ModifierType.DamageReductionProjectile, 0.4f)]
    [InlineData("IncreaseExperienceIncome", ModifierType.ExperienceIncome, 0.32f)]
    [InlineData("IncreaseLootRange", ModifierType.LootRange, 2)]
    public void The_value_of_a_level_replaces_that_of_the_last(string skill, ModifierType stat, float value)
    {
        using var battle = new TestBattle();
        var activator = battle.Get<SkillsActivator>();
        activator.Activate(new Skill(SkillTypes.Get(skill), 3));
        battle.Steps(2);
        activator.Activate(new Skill(SkillTypes.Get(skill), 4));
        battle.Steps(2);
        // If levels added up, the value of level 3 would still be in here on top of that of level
        // 4.
        Assert.Equal(value, battle.Get<StatModifiers>().Get(stat), 4);
    }

    [Fact]
    public void The_teapot_heals_at_once_and_then_every_few_seconds()
    {
        using var battle = new TestBattle();
        battle.Of<HitPoints>(battle.Hero).HitWith(50, DamageType.Melee);
        battle.Get<SkillsActivator>().Activate(new Skill(SkillTypes.RestoreHp, 3));
        battle.Steps(290);
        // The hit leaves 50 of 100, and the heal on activation makes 53. The second one must not
        // come within these 290 steps but within the next 20, which makes 56.
        Assert.Equal(53, battle.Of<HitPoints>(battle.Hero).Value, 3);
        battle.Steps(20);
        Assert.Equal(56, battle.Of<HitPoints>(battle.Hero).Value, 3);
    }

    [Fact]
    public void Speed_and_duration_reach_what_is_under_way_but_not_enemies()
    {
        using var battle = new TestBattle();
        Entity own = battle.AddShot(new(50, 0));
        Entity enemys = battle.AddCreep(new(50, 5));
        battle.World.Add(own, new MoveSpeed(2));
        battle.World.Add(own, new EntityLifetime(1));
        battle.World.Add(enemys, new EntityLifetime(1));
        // The field is made before the skills are activated, so the change has to reach an entity
        // that is already there.
        Entity field = battle.World.Create(SlowFields.Create(battle.Loop.Platform.Pictures, radius: 1, slowing: 0.5f, seconds: 1));
        battle.Get<SkillsActivator>().Activate(new Skill(SkillTypes.IncreaseSkillSpeed, 5));
        battle.Get<SkillsActivator>().Activate(new Skill(SkillTypes.UpdateSkillDuration, 5));
        battle.Steps(2);

        // Level 5 adds 0.6 of the base speed: 2 * 1.6 = 3.2.
        Assert.Equal(3.2f, battle.Of<MoveSpeed>(own).CurrentValue, 4);
        Assert.Equal((1.75f, 1.75f), (battle.Of<EntityLifetime>(own).Modifier, battle.Of<EntityLifetime>(field).Modifier));
        // The two modifiers rest at different values: that of MoveSpeed is a share to be added and
        // is 0 when nothing acts on it, that of EntityLifetime is a factor and is 1.
        Assert.Equal((0, 1), (battle.Of<MoveSpeed>(enemys).Modifier, battle.Of<EntityLifetime>(enemys).Modifier));
    }

    /// <summary>Both circle their owners for good.</summary>
    [Theory]
    [InlineData(TeamId.Player, 1.6f)]
    [InlineData(TeamId.Enemy, 1)]
    public void The_heros_range_makes_nothing_larger_that_his_enemies_shoot(TeamId team, float scale)
    {
        using var battle = new TestBattle();
        // Both rows create the same shot and differ only in its team, so the scale can depend on
        // nothing else.
        Entity shot = battle.World.Create(BossShots.Whirl.Create("test", sound: null, team, isMain: false, battle.Loop.Platform.Pictures).Shot);
        battle.Get<SkillsActivator>().Activate(new Skill(SkillTypes.IncreaseSkillRange, 5));
        battle.Steps(3);
        Assert.Equal(scale, battle.Of<LocalTransform>(shot).Scale, 3);
    }

    /// <summary>All whose texts tell of a place or of a way back.</summary>
    [Theory]
    [InlineData("Boomerang")]
    [InlineData("BoomerangEvo")]
    [InlineData("Brick")]
    [InlineData("BrickEvo")]
    [InlineData("DroneB")]
    [InlineData("DroneEvo")]
    [InlineData("GradedBlade")]
    [InlineData("GradedBladeEvo")]
    [InlineData("Molotov")]
    [InlineData("Rpg")]
    [InlineData("ThornGlobe")]
    public void Speed_and_duration_let_shots_go_the_same_way_in_less_time(string skill)
    {
        (Vector2 end, float furthest) = Follow(passives: 0);
        (Vector2 quickEnd, float quickFurthest) = Follow(passives: 5);
        Assert.InRange(Vector2.Distance(end, quickEnd), 0, 1);
        // The end alone would not do for a shot that comes back: it could turn round too early and
        // still end at the same place.
        Assert.InRange(quickFurthest, furthest - 0.5f, furthest + 0.5f);

        (Vector2 End, float Furthest) Follow(int passives)
        {
            using var battle = new TestBattle();
            // Five passives give 0.6 and 0.75, as the skills do at level 5. They are set before
            // the weapon is activated, so the shot flies with them from the start.
            battle.Get<StatModifiers>().Modify(new StatChange(ModifierType.SkillSpeed, 0.12f * passives, "test"));
            battle.Get<StatModifiers>().Modify(new StatChange(ModifierType.SkillDuration, 0.15f * passives, "test"));
            battle.Get<SkillsActivator>().Activate(new Skill(SkillTypes.Get(skill), 1));
            battle.Steps(2);
            // The two steps let the weapon fire first. Without a shot the index would throw, and
            // of several the last is followed.
            Entity shot = battle.All<LaunchedFromWeapon>()[^1];
            Vector2 place = default;
            float furthest = 0;
            // The place is read before each step because a destroyed shot has none, so the last
            // one read counts as its end. The loop runs until the shot is gone, so only skills
            // whose shots come to an end belong in the rows above.
            for (; battle.World.Exists(shot); battle.Steps(1))
            {
                place = battle.Of<LocalTransform>(shot).Point;
                furthest = Math.Max(furthest, place.Length());
            }

            return (place, furthest);
        }
    }
}
