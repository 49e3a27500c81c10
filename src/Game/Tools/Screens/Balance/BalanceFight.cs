/*
 * Finds out how much damage a second one skill deals to a given crowd, by running a headless
 * battle. Measure is the only way in: it builds a fight, activates the skill, steps the battle and
 * sends enemies back outside after each step. Meanwhile Count adds up the hits that the collision
 * system reports, and the sum is divided by the length of the fight. Each call has its own loop
 * and container, and fixed seeds give every skill the same start.
 */
using Brightloom.Engine.Entities;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Transforms;
using Brightloom.Vantra.Battle;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Battle.Rules.Damage;
using Brightloom.Vantra.Battle.Rules.Movement;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Tools.Screens.Battle;

namespace Brightloom.Vantra.Tools.Screens.Balance;

/// <summary>
/// Measures a skill in a battle without a window. The crowd never dies and never arrives: whoever reaches the hero begins
/// anew outside, so that all skills meet the same one.
/// </summary>
public sealed class BalanceFight : IDisposable
{
    private const float Outside = 10, Arrived = 1.2f;

    /// <summary>So long every rhythm is met several times.</summary>
    private const int Seconds = 30;

    private readonly Container services;
    private readonly World world;
    private readonly Components<LocalTransform> transforms;
    private readonly List<Entity> crowd = [];
    private Rng rng = new(1);
    private float damage;

    private BalanceFight(StandardCrowd enemies)
    {
        var loop = new GameLoop(Platform.Headless());
        loop.UseThisThread();
        services = SampleBattle.Start(loop, new BattleSettings(Seed: 1, IsShown: false));
        world = services.Resolve<World>();
        transforms = world.Of<LocalTransform>();
        Entity hero = world.Create(Heroes.Create(loop.Platform.Pictures));
        MakeImmortal(hero);
        Template creep = services.Resolve<CreepTemplates>().Get(enemies.Creep);
        for (int i = 0; i < enemies.Count; i++)
        {
            Entity enemy = world.Create(creep);
            MakeImmortal(enemy);
            world.Add(enemy, default(ChasePlayer));
            world.Add(enemy, new ImpulseTaker { Value = float.MaxValue });
            // Spread from the start between 1.2 and 10 away, so the skill meets enemies at every
            // distance at once.
            transforms[enemy].Point = Directions.At(rng.NextFloat(0, MathF.Tau)) * rng.NextFloat(Arrived, Outside);
            crowd.Add(enemy);
        }

        world.Systems.Get<DamageOnCollisionSystem>().Damaged += Count;
    }

    /// <summary>Damage a second that a skill deals alone.</summary>
    public static float Measure(Skill skill, StandardCrowd enemies)
    {
        using var fight = new BalanceFight(enemies);
        fight.services.Resolve<SkillsActivator>().Activate(skill);
        var battle = fight.services.Resolve<BattleRun>();
        // 30 times 60 makes 1800 steps; the division by Seconds below is right only as long as a
        // step lasts a sixtieth of a second. A sum of 4500 then gives 150 a second.
        for (int i = 0; i < Seconds * 60; i++)
        {
            battle.Update(FrameClock.StepSeconds);
            fight.SendBack();
        }

        return fight.damage / Seconds;
    }

    public void Dispose() => services.Dispose();

    /// <summary>
    /// Far more than a fight should take away, so the crowd keeps its size and the hero stands to
    /// the end.
    /// </summary>
    private void MakeImmortal(Entity entity) => world.Add(entity, new HitPoints(1e9f));

    private void SendBack()
    {
        foreach (Entity enemy in crowd)
        {
            float distance = transforms[enemy].Point.Length();
            // Distances are taken from the origin, not from the hero. The spare 1 beyond Outside
            // keeps an enemy just put back at 10 from being moved again if it drifts a little
            // outwards.
            if (distance is < Arrived or > Outside + 1)
            {
                transforms[enemy].Point = Directions.At(rng.NextFloat(0, MathF.Tau)) * Outside;
            }
        }
    }

    private void Count(ReadOnlySpan<DamageStat> hits)
    {
        foreach (DamageStat hit in hits)
        {
            // Hits on the hero's side are reported too and add nothing.
            damage += hit.Victim == TeamId.Enemy ? hit.ActualDamage : 0;
        }
    }
}
