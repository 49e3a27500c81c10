/*
 * Carries worn skills through a cycle of states: start-up work, waiting for a start condition,
 * processing, ending, cooldown and waiting again. The state is changed by reference in its
 * component, and conditions and processes are handed one shared HeroSituation. That object must
 * look at the battle before the first step and forget only after the last. An end condition met in
 * one frame has its processes ended in the next.
 */
using static Brightloom.Vantra.Battle.Rules.GradeSkills.GradeSkillState;

namespace Brightloom.Vantra.Battle.Rules.GradeSkills;

/// <summary>
/// Runs the grade skills of all that the hero wears. Each step is done for all of them before the next one, so that what one
/// does to the hero can start another in the same frame, whoever comes first.
/// </summary>
public sealed class GradeSkillsSystem(
    World world, KilledEnemies killed, StatModifiers modifiers, SkillsActivator activator, RecentBoosters boosters, IGearTemplates gear)
    : EntitySystem(world, world.With<GradeSkillState>(), needed: world.With<PlayerTag>())
{
    private readonly HeroSituation hero = new(world, killed, modifiers, activator, boosters, gear);
    private readonly Components<GradeSkillState> skills = world.Of<GradeSkillState>();

    protected override void OnCreate() => World.Systems.Get<RevivePlayerSystem>().Revived += hero.Revivals.Add;

    protected override void OnUpdate()
    {
        hero.Look();
        foreach (EntityRow row in Entities)
        {
            Begin(ref skills[row]);
        }

        // Asked after Begin, so start-up work that changes his health already counts. While he is
        // down, start conditions aren't checked, but running skills still update, end and cool
        // down.
        if (hero.IsStanding)
        {
            foreach (EntityRow row in Entities)
            {
                CheckStart(ref skills[row]);
            }
        }

        foreach (EntityRow row in Entities)
        {
            Process(ref skills[row]);
        }

        foreach (EntityRow row in Entities)
        {
            CheckEnd(ref skills[row]);
        }

        foreach (EntityRow row in Entities)
        {
            CoolDown(ref skills[row]);
        }

        hero.Forget();
    }

    private void Begin(ref GradeSkillState skill)
    {
        if (skill.Value == State.OnStart)
        {
            foreach (GradeSkillProcess process in skill.Skill.OnStart)
            {
                process.Start(hero);
            }

            Wait(ref skill);
        }
    }

    private void CheckStart(ref GradeSkillState skill)
    {
        if (skill.Value == State.CheckingStartConditions && IsAnySatisfied(skill.Skill.StartConditions))
        {
            skill.Value = State.StartConditionsSatisfied;
        }
    }

    private void Process(ref GradeSkillState skill)
    {
        switch (skill.Value)
        {
            // Iterations counts starts: with MaxIterations 2, the skill starts at 0 and 1 and is
            // turned away at 2. Rested isn't reset on this way, so a cooldown that had run out is
            // still over, and CoolDown sends the skill back to waiting in the same frame.
            case State.StartConditionsSatisfied when skill.Iterations >= skill.Skill.MaxIterations:
                skill.Value = State.Cooldown;
                break;

            case State.StartConditionsSatisfied:
                skill.Iterations++;
                skill.Worked = 0;
                skill.Rested = 0;
                foreach (GradeSkillProcess process in skill.Skill.Processes)
                {
                    process.Start(hero);
                }

                // Must come before CheckEnd, which asks these conditions later in this same frame,
                // before any Update.
                Prepare(skill.Skill.EndConditions);
                skill.Value = State.Processing;
                break;

            case State.Processing:
                skill.Worked += Delta;
                foreach (GradeSkillProcess process in skill.Skill.Processes)
                {
                    process.Update(hero);
                }

                break;

            case State.ProcessEnd:
                foreach (GradeSkillProcess process in skill.Skill.Processes)
                {
                    process.End(hero);
                }

                // CoolDown runs later in this frame, so the frame of the ending counts as rest: a
                // cooldown of 1 second at 0.25 a frame is over in the fourth frame, this one
                // included.
                skill.Value = State.Cooldown;
                break;
        }
    }

    private void CheckEnd(ref GradeSkillState skill)
    {
        if (skill.Value == State.Processing && IsAnySatisfied(skill.Skill.EndConditions))
        {
            skill.Value = State.ProcessEnd;
        }
    }

    private void CoolDown(ref GradeSkillState skill)
    {
        if (skill.Value is State.Cooldown or State.CheckingStartConditions)
        {
            skill.Rested += Delta;
        }

        if (skill.Value == State.Cooldown && skill.Rested >= skill.Skill.Cooldown)
        {
            Wait(ref skill);
        }
    }

    private static void Wait(ref GradeSkillState skill)
    {
        skill.Value = State.CheckingStartConditions;
        Prepare(skill.Skill.StartConditions);
    }

    private static void Prepare(GradeSkillCondition[] conditions)
    {
        foreach (GradeSkillCondition condition in conditions)
        {
            condition.Prepare();
        }
    }

    /// <summary>
    /// Stops at the first condition that holds, so those after it aren't asked in that frame. An
    /// empty list gives false: without end conditions, CheckEnd never ends a skill.
    /// </summary>
    private bool IsAnySatisfied(GradeSkillCondition[] conditions)
    {
        foreach (GradeSkillCondition condition in conditions)
        {
            if (condition.IsSatisfied(hero))
            {
                return true;
            }
        }

        return false;
    }
}
