namespace Brightloom.Vantra.Battle.Rules.Skills;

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
