using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Outfit;

namespace Brightloom.Vantra.Stage;

/// <summary>Gives the hero the weapon with which he begins a run.</summary>
internal interface IWeaponSelector
{
    Task Select();
}

/// <summary>He fights with the weapon that he wears; without one, with the throwing needle of every apprentice.</summary>
internal sealed class OutfitWeaponSelector(IOutfit outfit, SkillsActivator skills) : IWeaponSelector
{
    public Task Select()
    {
        skills.Activate(new Skill(WeaponOf(outfit.Get(EquipmentType.Weapon)?.Set), 1));
        return Task.CompletedTask;
    }

    public static SkillType WeaponOf(int? set) => set switch
    {
        2 => SkillTypes.Machete,
        3 => SkillTypes.Bat,
        4 => SkillTypes.Pistol,
        5 => SkillTypes.Shotgun,
        EquipmentExtensions.FoldingRule => SkillTypes.GradedBlade,
        _ => SkillTypes.Dart,
    };
}

/// <summary>Outside the game he wears nothing: the player takes one of all weapons.</summary>
internal sealed class ManualWeaponSelector(
    AvailableSkills available, RuntimeSkillSelectorConfig rules, ISkillsSelectorHandler handler, SkillsActivator skills) : IWeaponSelector
{
    public async Task Select()
    {
        List<Skill> weapons = [.. available.GetAll().Where(type => type.IsWeapon && rules.IsAllowed(type)).Select(type => new Skill(type, 1))];
        if (await handler.SelectSkill(weapons, weapons) is { } weapon)
        {
            skills.Activate(weapon);
        }
    }
}
