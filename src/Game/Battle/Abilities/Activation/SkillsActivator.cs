using Brightloom.Engine.Entities;
using Brightloom.Vantra.Battle.Abilities.Skills;

namespace Brightloom.Vantra.Battle.Abilities.Activation;

/// <summary>Gives the hero a skill: it becomes owned, what it replaces ends, and it takes effect, also during a pause.</summary>
public sealed class SkillsActivator(
    World world, PlayerSkills skills, SkillTemplates templates, IReadOnlyList<ISkillActivationListener> listeners)
{
    private SkillObjectsSystem Objects => world.Systems.Get<SkillObjectsSystem>();

    public void Activate(Skill skill, bool fromWheelOfFortune = false)
    {
        if (!templates.Has(skill.Type) || skill.Level < 1 || skill.Level > skill.Type.MaxLevel)
        {
            throw new ArgumentException($"Nothing is known that {skill} would do.", nameof(skill));
        }

        foreach (Skill replaced in skills.Add(skill))
        {
            Objects.Request((replaced, IsActive: false));
            foreach (ISkillActivationListener listener in listeners)
            {
                listener.OnDeactivate(replaced);
            }
        }

        Objects.Request((skill, IsActive: true));
        foreach (ISkillActivationListener listener in listeners)
        {
            listener.OnActivate(skill, fromWheelOfFortune);
        }
    }

    /// <summary>For the developer's panel: the skill ends and nothing takes its place.</summary>
    public void Deactivate(Skill skill)
    {
        Objects.Request((skill, IsActive: false));
        skills.Remove(skill);
    }

    /// <summary>Raises the hero's weapon by one level; nothing happens without one, or if it has no higher level.</summary>
    public void LevelUpWeapon()
    {
        Skill weapon = skills.Owned.FirstOrDefault(skill => skill.Type.IsWeapon);
        if (weapon.Type is not null && !weapon.IsMaxLevel)
        {
            Activate(weapon with { Level = weapon.Level + 1 });
        }
    }
}
