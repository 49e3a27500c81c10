namespace Brightloom.Vantra.Battle.Rules.Skills;

/// <summary>Gives the hero a skill: it becomes owned, what it replaces ends, and it takes effect, also during a pause.</summary>
public sealed class SkillsActivator(
    World world, PlayerSkills skills, ISkillTemplates templates, BoosterGiver boosters, IReadOnlyList<ISkillActivationListener> listeners)
{
    private SkillObjectsSystem Objects => world.Systems.Get<SkillObjectsSystem>();

    public void Activate(Skill skill, bool fromWheelOfFortune = false)
    {
        if (!(skill.Type.IsBooster || templates.Has(skill.Type)) || skill.Level < 1 || skill.Level > skill.Type.MaxLevel)
        {
            throw new ArgumentException($"Nothing is known that {skill} would do.", nameof(skill));
        }

        foreach (Skill replaced in skills.Add(skill))
        {
            End(replaced);
            foreach (ISkillActivationListener listener in listeners)
            {
                listener.OnDeactivate(replaced);
            }
        }

        if (skill.Type.IsBooster)
        {
            boosters.Give(skill.Type);
        }
        else
        {
            Objects.Request((skill, IsActive: true));
        }

        foreach (ISkillActivationListener listener in listeners)
        {
            listener.OnActivate(skill, fromWheelOfFortune);
        }
    }

    /// <summary>For the developer's panel: the skill ends and nothing takes its place.</summary>
    public void Deactivate(Skill skill)
    {
        End(skill);
        skills.Remove(skill);
        foreach (ModifierType stat in templates.StatsOf(skill.Type))
        {
            world.Systems.Get<SetModifierSystem>().Request(new StatChange(stat, 0, SetModifierOnceSystem.Changer));
        }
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

    private void End(Skill skill)
    {
        if (!skill.Type.IsBooster)
        {
            Objects.Request((skill, IsActive: false));
        }
    }
}

/// <summary>Is told of every skill that the hero takes and of every one that makes room for it.</summary>
public interface ISkillActivationListener
{
    void OnActivate(Skill skill, bool fromWheelOfFortune);

    void OnDeactivate(Skill skill);
}

/// <summary>What the hero owns in this run. To take a skill, ask <see cref="SkillsActivator"/>.</summary>
public sealed class PlayerSkills
{
    private readonly List<Skill> owned = [];

    public IReadOnlyList<Skill> Owned => owned;

    /// <summary>The level at which a skill is owned; 0 if it isn't.</summary>
    public int LevelOf(SkillType type) => owned.Find(skill => skill.Type == type).Level;

    /// <summary>Returns what the new skill takes the place of, also in the order in which the player sees them.</summary>
    public IReadOnlyList<Skill> Add(Skill skill)
    {
        IReadOnlyList<Skill> replaced = skill.Type.GetSkillsToRemove(owned);
        int place = owned.TakeWhile(old => old != replaced.FirstOrDefault()).Count(old => !replaced.Contains(old));
        owned.RemoveAll(replaced.Contains);
        owned.Insert(place, skill);
        return replaced;
    }

    public void Remove(Skill skill) => owned.Remove(skill);
}
