/*
 * Runs a whole battle without a window for the tests. The constructor builds a headless game loop,
 * starts the sample battle's services on it and hooks the battle run to the loop's simulation.
 * Tests then add entities, call Steps to let time pass and read components through Of. Dispose
 * ends the services.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Physics;
using Brightloom.Engine.Sound;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Tools.Screens.Battle;
using Keystave.Injection;

namespace Brightloom.Vantra.Battle.Tests;

/// <summary>A battle with a hero and no one else, moved step by step.</summary>
internal sealed class TestBattle : IDisposable
{
    private readonly Container services;

    /// <param name="speaker">With one, the battle is shown and heard.</param>
    public TestBattle(uint seed = 1, bool hasHero = true, ISoundDevice? speaker = null)
    {
        Loop = new GameLoop(Platform.Headless() with { Sound = speaker ?? new SilentSound() });
        Loop.UseThisThread();
        // Passing a speaker, even a silent one, is what turns on the showing part; without one,
        // looks and sounds have nothing to test.
        services = SampleBattle.Start(Loop, new BattleSettings(seed, IsShown: speaker is not null));
        // World and Run are resolved from the services, and the hero needs the World, so this
        // order must stay.
        World = Get<World>();
        Run = Get<BattleRun>();
        // Ties the battle to the loop: each simulated frame moves the run on by the frame's time.
        Loop.Simulating += clock => Run.Update(clock.Delta);
        if (hasHero)
        {
            Hero = World.Create(Heroes.Create(Loop.Platform.Pictures));
        }
    }

    public GameLoop Loop { get; }

    public World World { get; }

    public BattleRun Run { get; }

    /// <summary>
    /// Stays the default entity when the battle was started with hasHero false.
    /// </summary>
    public Entity Hero { get; }

    public T Get<T>() => services.Resolve<T>();

    public T Create<T>() => services.Create<T>();

    /// <summary>
    /// Returns a reference into the component store, so tests can write through it, as in
    /// battle.Of&lt;HitPoints&gt;(hero) = new HitPoints(0).
    /// </summary>
    public ref T Of<T>(Entity entity) => ref World.Of<T>()[entity];

    /// <summary>All entities that have such a component, the oldest first.</summary>
    public List<Entity> All<T>()
    {
        var all = new List<Entity>();
        foreach (EntityRow row in World.With<T>())
        {
            all.Add(row);
        }

        return all;
    }

    public void Steps(int count)
    {
        for (int i = 0; i < count; i++)
        {
            Loop.Step();
        }
    }

    /// <summary>An enemy that stands where it is put.</summary>
    public Entity AddCreep(Vector2 point, float hp = 100)
    {
        Entity creep = World.Create(Get<CreepTemplates>().Get("round"));
        // Overwrites the template's place and hit points after creation, before any step has run.
        Of<LocalTransform>(creep).Point = point;
        Of<HitPoints>(creep) = new HitPoints(hp);
        return creep;
    }

    /// <summary>A resting shot of the hero's that hurts in every frame.</summary>
    public Entity AddShot(Vector2 point, float damage = 1, bool oncePerCollision = false)
    {
        // Put together by hand from the parts that a hit needs. It gets no speed and no lifetime
        // here, so a test that counts entities has to destroy it itself.
        Entity shot = World.Create();
        World.Add(shot, LocalTransform.AtPoint(point));
        World.Add(shot, new Collider { Kind = ColliderKind.Sensor, Mask = CollisionLayers.Enemy, Shape = Shape.Circle(0.5f) });
        World.Add(shot, new TeamMarker { TeamId = TeamId.Player });
        World.Add(shot, new DamageAmount { BaseValue = damage, Multiplier = 1, OncePerCollision = oncePerCollision });
        World.Add<Items<DamagingCollision>>(shot);
        return shot;
    }

    public void Dispose() => services.Dispose();
}
