/*
 * When a stage starts, gives the world one new entity with its own GradeSkillState for each active
 * grade skill of the worn items.
 */
using Brightloom.Engine.Entities;
using Brightloom.Vantra.Battle.Rules.GradeSkills;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Meta.Equipment.Outfit;

namespace Brightloom.Vantra.Meta.Equipment.GradeSkills;

/// <summary>Takes the skills of all that the hero wears into the run.</summary>
public sealed class ActiveGradeSkillsSpawner(World world, IOutfit outfit) : IStageStartedListener
{
    public Task OnStageStarted()
    {
        // The item's grade filters the skills: an epic belt yields its epic skill alone, as the
        // better one counts as replaced.
        foreach (GradeSkill skill in outfit.GetAll().SelectMany(item => GradeSkillBook.GetDescriptorFor(item).GetActiveSkillsForGrade(item.Grade)))
        {
            world.Add(world.Create(), new GradeSkillState(skill));
        }

        return Task.CompletedTask;
    }
}
