/*
 * Follows a skill from the list of those on offer to the entity that carries its SkillTag. The
 * tests check that every level has a template, that partners are named for evolutions, and that
 * SkillsActivator keeps the owned skills and the tagged entities in step, also while the battle is
 * paused. A paused battle is still stepped, since the exchange of entities is only looked at after
 * a step.
 */
namespace Brightloom.Vantra.Battle.Tests.Rules.Skills;

public sealed class SkillActivationTests
{
    [Fact]
    public void Every_level_on_offer_brings_something_that_bears_its_tag()
    {
        using var battle = new TestBattle();
        SkillType[] offered = [.. battle.Get<AvailableSkills>().GetAll().Where(type => !type.IsBooster)];
        // Without these two checks an empty or one-sided list would let the loop below pass and
        // prove little.
        Assert.Contains(offered, type => type.IsWeapon);
        Assert.Contains(offered, type => type.IsPassive);
        foreach (Skill skill in offered.SelectMany(type => Enumerable.Range(1, type.MaxLevel).Select(level => new Skill(type, level))))
        {
            Entity made = battle.World.Create(battle.Get<ISkillTemplates>().Get(skill));
            Assert.Equal(skill, battle.Of<SkillTag>(made).Skill);
        }
    }

    [Fact]
    public void A_passive_skill_names_its_partners_without_those_held_back()
    {
        using var battle = new TestBattle();
        var skills = battle.Get<AvailableSkills>();
        Assert.Equal([SkillTypes.Pistol, SkillTypes.Shotgun], skills.PartnersOf(SkillTypes.IncreaseAttack));
        Assert.Equal([SkillTypes.Pistol], new AvailableSkills(battle.Get<ISkillTemplates>(), new WithoutShotgun()).PartnersOf(SkillTypes.IncreaseAttack));
        // Lightning can evolve in two ways, with ReduceCooldown or with Mine, so both are its
        // partners.
        Assert.Equal([SkillTypes.ReduceCooldown, SkillTypes.Mine], skills.PartnersOf(SkillTypes.Lightning));
    }

    [Fact]
    public void The_next_level_takes_the_place_of_the_last_also_during_a_pause()
    {
        using var battle = new TestBattle();
        var activator = battle.Get<SkillsActivator>();
        activator.LevelUpWeapon();
        // With nothing owned there is no weapon to level, and the call changes nothing.
        Assert.Equal("", TakeStep());

        activator.Activate(new Skill(SkillTypes.Dart, 1));
        activator.Activate(new Skill(SkillTypes.IncreaseExperienceIncome, 1));
        Assert.Equal("Dart 1, IncreaseExperienceIncome 1", TakeStep());

        battle.Run.Pause();
        activator.LevelUpWeapon();
        Assert.Equal("Dart 2, IncreaseExperienceIncome 1", TakeStep());

        battle.Run.Resume();
        activator.Activate(new Skill(SkillTypes.Dart, 5));
        activator.LevelUpWeapon();
        // Activate may skip levels, here from 2 to 5, while LevelUpWeapon stops at the highest.
        Assert.Equal("Dart 5, IncreaseExperienceIncome 1", TakeStep());

        activator.Activate(new Skill(SkillTypes.DartEvo, 1));
        activator.LevelUpWeapon();
        // The evolution has taken the place of Dart in the list, and its level 1 isn't raised
        // either.
        Assert.Equal("DartEvo 1, IncreaseExperienceIncome 1", TakeStep());

        string TakeStep()
        {
            battle.Steps(1);
            List<Skill> owned = [.. battle.Get<PlayerSkills>().Owned];
            // There must be one tagged entity for each owned skill and no more. The world may hold
            // them in another order, hence the sorting. An entity left over from an old level has
            // the index -1, comes first and makes the lists differ.
            Assert.Equal(owned, battle.All<SkillTag>().Select(made => battle.Of<SkillTag>(made).Skill).OrderBy(owned.IndexOf));
            return string.Join(", ", owned);
        }
    }

    [Theory]
    [InlineData("DroneA", 1)]
    [InlineData("DroneA", 2)]
    [InlineData("DroneEvo", 1)]
    public void A_companion_chosen_during_a_pause_is_seen_beside_the_hero_and_the_old_one_is_gone(string chosen, int level)
    {
        using var battle = new TestBattle();
        // Far from the origin, so that a companion whose place wasn't worked out during the pause
        // would be found about 50 away from the hero.
        battle.Of<LocalTransform>(battle.Hero).Point = new Vector2(30, 40);
        battle.Get<SkillsActivator>().Activate(new Skill(SkillTypes.DroneA, 1));
        battle.Steps(10);
        battle.Run.Pause();
        battle.Get<SkillsActivator>().Activate(new Skill(SkillTypes.Get(chosen), level));
        battle.Steps(1);
        Vector2 place = battle.Of<WorldTransform>(battle.World.Of<SkillTag>().Only()).Point;
        Assert.InRange(Vector2.Distance(place, new Vector2(30, 40)), 0.5f, 2);
    }

    private sealed class WithoutShotgun : ISkillBlocker
    {
        public bool IsBlocked(SkillType type) => type == SkillTypes.Shotgun;
    }
}
