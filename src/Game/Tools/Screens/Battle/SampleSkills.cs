using Brightloom.Engine.Input;
using Brightloom.Vantra.Battle.Rules.Skills;

namespace Brightloom.Vantra.Tools.Screens.Battle;

/// <summary>Developer keys that give the sample battle's hero any skill at any level.</summary>
internal sealed class SampleSkills(PlayerInput input, SkillsActivator activator, AvailableSkills available, PlayerSkills owned, Label label)
    : Component, IUpdated
{
    private SkillType chosen = SkillTypes.Dart;

    public void Update(FrameClock clock)
    {
        if (input.WentDown(Key.F1))
        {
            Choose(type => type.IsWeapon);
        }
        else if (input.WentDown(Key.F2))
        {
            Improve();
        }
        else if (input.WentDown(Key.F3))
        {
            Choose(type => type.IsPassive);
        }
        else if (input.WentDown(Key.Tab))
        {
            Choose(type => type is { IsActive: true, IsWeapon: false });
        }
        else if (input.WentDown(Key.Delete))
        {
            Remove();
        }
    }

    protected override void OnStart() => Take(new Skill(chosen, 1));

    /// <summary>Takes the next of those that can be had from the beginning. There is only one weapon at a time.</summary>
    private void Choose(Func<SkillType, bool> isWanted)
    {
        List<SkillType> choice = [.. available.GetAll().Where(type => !type.IsEvolution && isWanted(type))];
        SkillType last = chosen.IsEvolution ? chosen.EvolvedFrom[0] : chosen;
        if (input.IsHeld(Key.Shift) && owned.LevelOf(chosen) > 0)
        {
            activator.Deactivate(new Skill(chosen, owned.LevelOf(chosen)));
        }

        chosen = choice[(choice.IndexOf(last) + 1) % choice.Count];
        foreach (Skill weapon in owned.Owned.Where(skill => chosen.IsWeapon && skill.Type.IsWeapon).ToList())
        {
            activator.Deactivate(weapon);
        }

        Take(new Skill(chosen, Math.Max(1, owned.LevelOf(chosen))));
    }

    /// <summary>The next level of the chosen skill or, after the last, its evolution without asking for the other half.</summary>
    private void Improve()
    {
        int level = owned.LevelOf(chosen);
        if (level < chosen.MaxLevel)
        {
            Take(new Skill(chosen, level + 1));
        }
        else if (available.GetAll().Where(type => type.EvolvedFrom.Contains(chosen)).MaxBy(HowManyParts) is { } evolution)
        {
            chosen = evolution;
            Take(new Skill(evolution, 1));
        }
    }

    private int HowManyParts(SkillType evolution) => evolution.Recipe.Count(part => owned.LevelOf(part) > 0);

    /// <summary>Takes the chosen skill away, and goes on with the one taken before it.</summary>
    private void Remove()
    {
        if (owned.LevelOf(chosen) > 0)
        {
            activator.Deactivate(new Skill(chosen, owned.LevelOf(chosen)));
        }

        Skill last = owned.Owned.LastOrDefault();
        chosen = last.Type ?? chosen;
        label.Text = last.Type is null ? "" : last.ToString();
    }

    private void Take(Skill skill)
    {
        activator.Activate(skill);
        label.Text = skill.ToString();
    }
}
