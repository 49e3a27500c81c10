using Brightloom.Engine.Drawing;
using Brightloom.Engine.Entities;
using Brightloom.Vantra.Battle.Abilities.Skills;

namespace Brightloom.Vantra.Battle.Abilities.Activation;

/// <summary>What one level of a skill brings into the battle, as the tables of the game's content describe it.</summary>
public abstract record SkillDesign
{
    public abstract Template Create(SkillType type, IPictures pictures);
}
