using Brightloom.Engine.Drawing;
using Brightloom.Engine.Entities;
using Brightloom.Vantra.Battle.Abilities.Activation;
using Brightloom.Vantra.Battle.Core.Stats;

namespace Brightloom.Vantra.Content.Skills;

/// <summary>A level of a skill that makes the hero better: it sets some of his values.</summary>
public sealed record StatDesign(float Value, params ModifierType[] Stats) : SkillDesign
{
    public override Template Create(string name, IPictures pictures)
    {
        var template = new Template(name);
        foreach (ModifierType stat in Stats)
        {
            template.Child(stat.ToString()).With(new SetModifierOnce { Type = stat, Modifier = Value });
        }

        return template;
    }
}
