using Brightloom.Vantra.Battle.Rules.Skills;

namespace Brightloom.Vantra.Stage;

/// <summary>Gives the hero the weapon with which he begins a run.</summary>
internal interface IWeaponSelector
{
    Task Select();
}

/// <summary>Every apprentice begins with the throwing needle.</summary>
internal sealed class FirstWeaponSelector(SkillsActivator skills) : IWeaponSelector
{
    public Task Select()
    {
        skills.Activate(new Skill(SkillTypes.Dart, 1));
        return Task.CompletedTask;
    }
}
