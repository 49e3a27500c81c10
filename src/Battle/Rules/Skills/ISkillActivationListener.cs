namespace Brightloom.Vantra.Battle.Rules.Skills;

/// <summary>Is told of every skill that the hero takes and of every one that makes room for it.</summary>
public interface ISkillActivationListener
{
    void OnActivate(Skill skill, bool fromWheelOfFortune);

    void OnDeactivate(Skill skill);
}
