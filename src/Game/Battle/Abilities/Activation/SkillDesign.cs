using Brightloom.Engine.Drawing;
using Brightloom.Engine.Entities;

namespace Brightloom.Vantra.Battle.Abilities.Activation;

/// <summary>What one level of a skill brings into the battle, as the tables of the game's content describe it.</summary>
public abstract record SkillDesign
{
    /// <param name="name">The skill's id, under which its damage is counted.</param>
    public abstract Template Create(string name, IPictures pictures);
}
