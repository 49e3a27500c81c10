using Brightloom.Engine.Drawing;

namespace Brightloom.Vantra.Battle.Content.Skills;

/// <summary>A level of a skill that makes the hero better: it sets some of his values.</summary>
public sealed record StatDesign(float Value, params ModifierType[] SetStats) : SkillDesign
{
    public override IReadOnlyList<ModifierType> Stats => SetStats;

    public override Template Create(SkillType type, IPictures pictures)
    {
        var template = new Template(type.Id);
        foreach (ModifierType stat in SetStats)
        {
            template.Child(stat.ToString()).With(new SetModifierOnce { Type = stat, Modifier = Value });
        }

        return template;
    }
}
