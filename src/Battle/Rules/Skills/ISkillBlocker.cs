namespace Brightloom.Vantra.Battle.Rules.Skills;

/// <summary>Holds back skills that the player can't meet yet.</summary>
public interface ISkillBlocker
{
    bool IsBlocked(SkillType type);
}
