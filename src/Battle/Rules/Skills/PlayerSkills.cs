namespace Brightloom.Vantra.Battle.Rules.Skills;

/// <summary>What the hero owns in this run. To take a skill, ask <see cref="SkillsActivator"/>.</summary>
public sealed class PlayerSkills
{
    private readonly List<Skill> owned = [];

    public IReadOnlyList<Skill> Owned => owned;

    /// <summary>The level at which a skill is owned; 0 if it isn't.</summary>
    public int LevelOf(SkillType type) => owned.Find(skill => skill.Type == type).Level;

    /// <summary>Returns what the new skill takes the place of.</summary>
    public IReadOnlyList<Skill> Add(Skill skill)
    {
        IReadOnlyList<Skill> replaced = skill.Type.GetSkillsToRemove(owned);
        owned.RemoveAll(replaced.Contains);
        owned.Add(skill);
        return replaced;
    }

    public void Remove(Skill skill) => owned.Remove(skill);
}
