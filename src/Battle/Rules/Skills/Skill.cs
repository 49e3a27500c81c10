namespace Brightloom.Vantra.Battle.Rules.Skills;

/// <summary>A skill at one of its levels, which count from 1: owned, or offered.</summary>
public readonly record struct Skill(SkillType Type, int Level)
{
    public bool IsMaxLevel => Level == Type.MaxLevel;

    public override string ToString() => $"{Type} {Level}";
}
