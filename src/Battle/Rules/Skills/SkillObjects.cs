using Brightloom.Engine.Drawing;
using Brightloom.Vantra.Battle.Content.Skills;

namespace Brightloom.Vantra.Battle.Rules.Skills;

/// <summary>On what a skill brings into the battle: it ends when the next level or an evolution comes.</summary>
public struct SkillTag
{
    public Skill Skill;
}

/// <summary>Brings what a skill does into the battle, and takes it out again.</summary>
public sealed class SkillObjectsSystem(World world, SkillTemplates templates) : RequestSystem<(Skill Skill, bool IsActive)>(world)
{
    private readonly Query objects = world.With<SkillTag>();
    private readonly Components<SkillTag> tags = world.Of<SkillTag>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();

    protected override void Fulfil(in (Skill Skill, bool IsActive) request)
    {
        if (request.IsActive)
        {
            // At once: the next request may already end it.
            World.Create(templates.Get(request.Skill));
            return;
        }

        CommandBuffer commands = endSimulation.CreateBuffer();
        foreach (EntityRow row in objects)
        {
            if (tags[row].Skill == request.Skill)
            {
                commands.Add(row, default(DestroyEntityTag));
            }
        }
    }
}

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

/// <summary>A skill with the designs of all its levels.</summary>
public sealed record SkillTable(SkillType Type, IReadOnlyList<SkillDesign> Levels)
{
    /// <summary>Describes the first level in full and each other one by what it changes in the one before.</summary>
    public static SkillTable Of<T>(SkillType type, T first, params Func<T, T>[] changes)
        where T : SkillDesign
    {
        var levels = new List<SkillDesign> { first };
        foreach (Func<T, T> change in changes)
        {
            levels.Add(change((T)levels[^1]));
        }

        return levels.Count == type.MaxLevel
            ? new SkillTable(type, levels)
            : throw new ArgumentException($"{type} has {type.MaxLevel} levels, but {levels.Count} are described.", nameof(changes));
    }
}

/// <summary>What one level of a skill brings into the battle, as the tables of the game's content describe it.</summary>
public abstract record SkillDesign
{
    /// <summary>The hero's values that it sets.</summary>
    public virtual IReadOnlyList<ModifierType> Stats => [];

    public abstract Template Create(SkillType type, IPictures pictures);
}
