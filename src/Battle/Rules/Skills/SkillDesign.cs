using Brightloom.Engine.Drawing;

namespace Brightloom.Vantra.Battle.Rules.Skills;

/// <summary>What one level of a skill brings into the battle, as the tables of the game's content describe it.</summary>
public abstract record SkillDesign
{
    /// <summary>The hero's values that it sets.</summary>
    public virtual IReadOnlyList<ModifierType> Stats => [];

    public abstract Template Create(SkillType type, IPictures pictures);
}
