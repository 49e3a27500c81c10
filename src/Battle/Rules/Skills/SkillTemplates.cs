using Brightloom.Engine.Drawing;
using Brightloom.Vantra.Battle.Content.Skills;

namespace Brightloom.Vantra.Battle.Rules.Skills;

/// <summary>Leads from a skill at a level to the template of what it brings into the battle.</summary>
public sealed class SkillTemplates(IPictures pictures)
{
    private readonly Dictionary<SkillType, SkillTable> tables = SkillBook.All.ToDictionary(table => table.Type);
    private readonly Dictionary<Skill, Template> templates = [];

    public bool Has(SkillType type) => tables.ContainsKey(type);

    /// <summary>Which of the hero's values the skill sets.</summary>
    public IReadOnlyList<ModifierType> StatsOf(SkillType type) => tables.TryGetValue(type, out SkillTable? table) ? table.Levels[0].Stats : [];

    public Template Get(Skill skill)
    {
        if (!templates.TryGetValue(skill, out Template? template))
        {
            template = tables[skill.Type].Levels[skill.Level - 1].Create(skill.Type, pictures).With(new SkillTag { Skill = skill });
            templates.Add(skill, template);
        }

        return template;
    }
}
