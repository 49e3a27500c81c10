using System.Numerics;
using Brightloom.Bench.Harness;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Entities.Systems;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Transforms;
using Brightloom.Vantra.Battle;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Rules.Damage;
using Brightloom.Vantra.Battle.Rules.Player;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Show.Looks;
using Brightloom.Vantra.Tools.Screens.Battle;
using Keystave.Injection;

namespace Brightloom.Bench.Samples;

/// <summary>
/// A fight that is the same each time: the hero runs in circles through a crowd that presses in on him, bites, dies and
/// is replaced.
/// </summary>
internal sealed class Fight
{
    private static readonly Vector2 Press = new(500, 1000);

    private readonly GameLoop loop = new(Platform.Headless() with { Pictures = new PagedPictures() });
    private readonly DrawList picture = new();
    private readonly BattlePainter painter;
    private readonly Container services;
    private readonly World world;
    private readonly SampleWaves waves;

    public Fight(int enemies, params Skill[] skills)
    {
        loop.UseThisThread();
        services = SampleBattle.Start(loop, new BattleSettings(Seed: 7));
        world = services.Resolve<World>();
        var battle = services.Resolve<BattleRun>();
        loop.Simulating += clock => battle.Update(clock.Delta);
        services.Resolve<SafeArea>().Border = new Vector2(10_000);
        Entity hero = world.Create(Heroes.Create(loop.Platform.Pictures));
        world.Of<HitPoints>()[hero] = new HitPoints(float.MaxValue);
        painter = services.Create<BattlePainter>();
        services.Resolve<Camera>().Size = 50;
        waves = services.Create<SampleWaves>();
        waves.Wanted = enemies;

        // Else each new fashion and each greater crowd would need new room.
        waves.Kinds = Creeps.All.Count;
        waves.HasSummoners = false;
        waves.Populate();
        Array.ForEach(skills, skill => services.Resolve<SkillsActivator>().Activate(skill));
        loop.Input.PointerDown(Press);

        WarmUp();
    }

    /// <summary>Leaves so many beads of experience around the place where the hero runs, too far for him to pick them up.</summary>
    public void ScatterBeads(int count)
    {
        var rng = new Rng(3);
        Template bead = services.Resolve<DropTemplates>().Get(DropBook.TinyBead);
        for (int i = 0; i < count; i++)
        {
            world.Add(world.Create(bead), LocalTransform.AtPoint(Directions.At(rng.NextFloat(0, MathF.Tau)) * rng.NextFloat(20, 60)));
        }

        WarmUp();
    }

    public void Advance()
    {
        (float sin, float cos) = MathF.SinCos(loop.Clock.Step / 60f);
        loop.Input.PointerMove(Press + (new Vector2(cos, sin) * 100));
        if (loop.Clock.Step % 10 == 0)
        {
            waves.Strike(damage: 15, radius: 2);
        }

        waves.Refill();
        loop.Step();
    }

    /// <summary>A picture in which the whole crowd is seen.</summary>
    public void Paint()
    {
        picture.Clear();
        painter.Paint(picture);
    }

    /// <summary>Where the time goes: the average over many steps, the greatest first.</summary>
    public void ListSystems(BenchTable table, int count)
    {
        const int steps = 300;
        var times = new Dictionary<EntitySystem, TimeSpan>();
        world.Systems.Measured = (system, time) => times[system] = times.GetValueOrDefault(system) + time;
        for (int i = 0; i < steps; i++)
        {
            Advance();
        }

        world.Systems.Measured = null;
        foreach ((EntitySystem system, TimeSpan time) in times.Where(pair => pair.Key is not SystemGroup).OrderByDescending(pair => pair.Value).Take(count))
        {
            table.Note("  " + system, $"{time.TotalMicroseconds / steps:0} us");
        }

        double shown = times.Where(pair => IsForShow(pair.Key)).Sum(pair => pair.Value.TotalMicroseconds);
        table.Value("  of it what only shows and sounds", shown / steps, "us", 1000);
    }

    /// <summary>Until the world has made room for all that is born and dies in a while.</summary>
    private void WarmUp()
    {
        for (int i = 0; i < 2000; i++)
        {
            Advance();
        }
    }

    private static bool IsForShow(EntitySystem system) =>
        system.GetType().Namespace!.StartsWith("Brightloom.Vantra.Battle.Show", StringComparison.Ordinal);
}
