namespace Brightloom.Vantra.Battle.Rules.Skills;

/// <summary>On what a skill brings into the battle: it ends when the next level or an evolution comes.</summary>
public struct SkillTag
{
    public Skill Skill;
}

/// <summary>Brings what a skill does into the battle, and takes it out again.</summary>
public sealed class SkillObjectsSystem(World world, ISkillTemplates templates) : RequestSystem<(Skill Skill, bool IsActive)>(world)
{
    private readonly Query objects = world.With<SkillTag>();
    private readonly Components<SkillTag> tags = world.Of<SkillTag>();
    private readonly MoveWithPlayerSystem followers = world.Systems.Get<MoveWithPlayerSystem>();

    protected override void Fulfil(in (Skill Skill, bool IsActive) request)
    {
        // All at once: the next request may already end it, and a pause may last.
        if (request.IsActive)
        {
            followers.Place(World.Create(templates.Get(request.Skill)));
            return;
        }

        CommandBuffer commands = World.CreateBuffer();
        foreach (EntityRow row in objects)
        {
            if (tags[row].Skill == request.Skill)
            {
                commands.Destroy(row);
            }
        }

        commands.Play();
    }
}

/// <summary>Leads from a skill at a level to the template of what it brings into the battle.</summary>
public interface ISkillTemplates
{
    bool Has(SkillType type);

    /// <summary>Which of the hero's values the skill sets.</summary>
    IReadOnlyList<ModifierType> StatsOf(SkillType type);

    Template Get(Skill skill);
}
