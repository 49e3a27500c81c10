/*
 * Puts the whole list of skills through battles instead of picking single ones. The first test
 * gives each active skill a battle and a crowd of its own and wants damage under its name. The
 * second takes, levels and removes skills at random and wants entities, modifiers and log to end
 * as if nothing had happened.
 */
namespace Brightloom.Vantra.Battle.Tests.Rules.Skills;

public sealed class EverySkillTests
{
    [Fact]
    public void All_that_hurt_find_somebody_in_a_crowd()
    {
        foreach (SkillType type in SkillTypes.All.Where(type => type.IsActive))
        {
            using var battle = new TestBattle();
            battle.Of<HitPoints>(battle.Hero) = new HitPoints(1e9f);
            for (int i = 0; i < 40; i++)
            {
                // The creeps stand from 1.5 to 7.35 away from the middle, so skills of short and
                // of long reach both find somebody.
                battle.AddCreep(Directions.At(i) * (1.5f + (i * 0.15f)), hp: 1e6f);
            }

            float damage = 0;
            battle.World.Systems.Get<DamageOnCollisionSystem>().Damaged += hits =>
            {
                foreach (DamageStat hit in hits)
                {
                    damage += hit.Source == type.Id ? hit.ActualDamage : 0;
                }
            };
            battle.Get<SkillsActivator>().Activate(new Skill(type, 1));
            battle.Steps(300);
            Assert.True(damage > 0, $"{type} hurts nobody");
        }
    }

    [Fact]
    public void Taken_levelled_evolved_and_removed_in_any_order_they_leave_nothing()
    {
        using var battle = new TestBattle();
        battle.Of<HitPoints>(battle.Hero) = new HitPoints(1e9f);
        battle.AddCreep(new(2, 1), hp: 1e9f);
        battle.Steps(1);
        // Counted after a step, so that whatever the battle itself makes in its first frame
        // belongs to the number compared at the end.
        int before = battle.World.Count;
        var activator = battle.Get<SkillsActivator>();
        var rng = new Rng(5);
        SkillType[] types = [.. battle.Get<AvailableSkills>().GetAll().Where(type => !type.IsBooster)];
        using var log = new LogLines();
        for (int i = 0; i < 1000; i++)
        {
            SkillType type = types[rng.NextInt(0, types.Length)];
            // For a type that isn't owned this gives the default Skill with level 0, so the branch
            // below takes it at level 1. One at its highest level is removed instead.
            Skill owned = battle.Get<PlayerSkills>().Owned.FirstOrDefault(skill => skill.Type == type);
            if (owned.Level == type.MaxLevel)
            {
                activator.Deactivate(owned);
            }
            else
            {
                activator.Activate(new Skill(type, owned.Level + 1));
            }

            // The upper bound is left out, so 0 to 5 steps follow, and with 0 the next change
            // falls into the same frame.
            battle.Steps(rng.NextInt(0, 6));
        }

        // The copy lets Deactivate change the owned skills while the loop runs.
        foreach (Skill skill in battle.Get<PlayerSkills>().Owned.ToList())
        {
            activator.Deactivate(skill);
        }

        // What has been thrown flies, waits and burns to its end.
        battle.Steps(20 * 60);

        Assert.Empty(log.Complaints);
        Assert.Equal(before, battle.World.Count);
        Assert.All(Enum.GetValues<ModifierType>(), type => Assert.Equal(0, battle.Get<StatModifiers>().Get(type)));
    }
}
