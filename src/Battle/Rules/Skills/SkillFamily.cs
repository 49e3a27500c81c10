namespace Brightloom.Vantra.Battle.Rules.Skills;

public enum SkillFamily
{
    /// <summary>What the hero fights with; a run has one.</summary>
    Weapon,

    /// <summary>Fights on its own beside the weapon.</summary>
    Active,

    /// <summary>Makes the hero better.</summary>
    Passive,

    /// <summary>Gives something once.</summary>
    Booster,
}
