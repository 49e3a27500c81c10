using Brightloom.Engine.Drawing;

namespace Brightloom.Vantra.Battle.Content.Skills;

/// <summary>A level of a skill that heals the hero by some percent of his health every few seconds.</summary>
public sealed record RegenerationDesign(float Percent, float Seconds) : SkillDesign
{
    public override Template Create(SkillType type, IPictures pictures) =>
        new Template(type.Id).With(new Regeneration { Percent = Percent, Cooldown = Seconds });
}
