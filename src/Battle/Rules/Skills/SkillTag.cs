namespace Brightloom.Vantra.Battle.Rules.Skills;

/// <summary>On what a skill brings into the battle: it ends when the next level or an evolution comes.</summary>
public struct SkillTag
{
    public Skill Skill;
}
