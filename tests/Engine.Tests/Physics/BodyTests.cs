/*
 * Checks how bodies make room for each other, stop at walls and pass through what their mask
 * leaves out. The movers list holds the state between steps: Run clears the space, adds each mover
 * again, steps and copies the new positions back. An index in the list is therefore also the index
 * in the space, and the order of the Add calls decides which mover a test reads. Crowds come from
 * a generator with a fixed seed, so they start from the same places each time.
 */
using System.Numerics;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Physics;

namespace Brightloom.Engine.Tests.Physics;

public sealed class BodyTests
{
    private const uint Hero = 1, Creep = 2, Wall = 4, Shot = 8;
    private const float Step = 1f / 60;

    private readonly List<Mover> movers = [];
    /// <summary>
    /// Battle puts a new space here, so its second run can inherit nothing from the first.
    /// </summary>
    private PhysicsSpace space = new();

    [Fact]
    public void A_crowd_that_presses_into_a_corner_comes_to_rest_inside_it()
    {
        // A box is given by its full size around its centre: 2 wide at x = -1, it ends at x = 0.
        // The next wall ends at y = 0, so the inner corner is the origin, where the crowd is
        // heading.
        Add(ColliderKind.Wall, Wall, 0, Shape.Box(new(2, 60)), new(-1, 0));
        Add(ColliderKind.Wall, Wall, 0, Shape.Box(new(60, 2)), new(0, -1));
        Add(200, around: new(10, 10), spread: 8);

        Run(seconds: 20, toward: Vector2.Zero);
        Vector2[] before = [.. space.Positions];
        Run(seconds: 1, toward: Vector2.Zero);

        // The first two movers are the walls.
        for (int i = 2; i < movers.Count; i++)
        {
            Assert.True(Vector2.Distance(before[i], movers[i].Position) < 0.25f, $"Creep {i} is still on its way.");
            Assert.True(Math.Min(movers[i].Position.X, movers[i].Position.Y) > 0, $"Creep {i} is in the wall at {movers[i].Position}.");
        }
    }

    [Fact]
    public void A_crowd_surrounds_its_target_instead_of_piling_up()
    {
        // Without spread all 400 bodies start on one point, where no direction leads from one
        // centre to another, and they must still come apart.
        Add(400, around: default, spread: 0);

        Run(seconds: 10, toward: Vector2.Zero);

        // Bodies of 0.4 across, packed as tightly as circles can be, fill a disc of this radius.
        const float Tight = 0.4f * 20 * 1.05f;
        // 400 circles of radius 0.4 cover as much as one of radius 0.4 * 20 = 8. The densest
        // packing fills about 0.907 of the plane, which makes that 8.4. The farthest centre must
        // lie between 7.14 and 12.6.
        float reach = movers.Max(creep => creep.Position.Length());
        Assert.InRange(reach, Tight * 0.85f, Tight * 1.5f);
    }

    [Fact]
    public void A_hero_whose_mask_leaves_out_creeps_walks_straight_through_them_and_they_make_room()
    {
        // The masks differ: the creep's names the hero, but the hero's doesn't name creeps. So the
        // creep alone gives way, and the hero covers exactly 3 * 2 = 6, from -3 to 3.
        Add(ColliderKind.Body, Hero, Wall, Shape.Circle(0.5f), new(-3, 0), velocity: new(3, 0));
        Add(ColliderKind.Body, Creep, Creep | Hero, Shape.Circle(0.4f), new(0, 0.1f));

        Run(seconds: 2);

        Assert.Equal(3, movers[0].Position.X, 0.001f);
        Assert.Equal(0, movers[0].Position.Y);
        Assert.True(movers[1].Position.Length() > 0.3f);
    }

    [Theory]
    [InlineData(5)]
    [InlineData(900)]
    public void A_wall_stops_a_body_however_fast_it_comes(float speed)
    {
        // At a speed of 900 one step covers 15, far more than the wall's thickness of 1, so
        // looking at end positions alone would miss it. The wall begins at x = 3, and a radius of
        // 0.5 leaves the centre at 2.5.
        Add(ColliderKind.Body, Creep, Wall, Shape.Circle(0.5f), new(-2, 0), velocity: new(speed, 0));
        Add(ColliderKind.Wall, Wall, 0, Shape.Box(new(1, 40)), new(3.5f, 0));

        Run(seconds: 2);

        Assert.Equal(2.5f, movers[0].Position.X, 0.001f);
    }

    [Fact]
    public void The_same_battle_runs_the_same_way_twice()
    {
        (Vector2[] positions, SensorTouch[] touches) = Battle();
        (Vector2[] positionsAgain, SensorTouch[] touchesAgain) = Battle();

        Assert.NotEmpty(touches);
        Assert.Equal(positions, positionsAgain);
        Assert.Equal(touches, touchesAgain);

        (Vector2[], SensorTouch[]) Battle()
        {
            space = new PhysicsSpace();
            movers.Clear();
            Add(ColliderKind.Wall, Wall, 0, Shape.Box(new(2, 60), 0.3f), new(-4, 0));
            Add(300, around: default, spread: 6);
            Add(ColliderKind.Sensor, Shot, Creep, Shape.Circle(3), new(1, 1));
            Run(seconds: 3, toward: new(-2, 1));
            return ([.. space.Positions], [.. space.Touches]);
        }
    }

    private void Add(int creeps, Vector2 around, float spread)
    {
        var rng = new Rng(5);
        for (int i = 0; i < creeps; i++)
        {
            var offset = new Vector2(rng.NextFloat(-spread, spread), rng.NextFloat(-spread, spread));
            Add(ColliderKind.Body, Creep, Creep | Wall, Shape.Circle(0.4f), around + offset);
        }
    }

    private void Add(ColliderKind kind, uint category, uint mask, Shape shape, Vector2 position, Vector2 velocity = default) =>
        movers.Add(new Mover(new Collider { Kind = kind, Category = category, Mask = mask, Shape = shape }, position, velocity));

    /// <summary>Lets time pass; creeps walk towards a point if one is given, however crowded it is there.</summary>
    private void Run(float seconds, Vector2? toward = null)
    {
        for (int step = 0; step < seconds * 60; step++)
        {
            space.Clear();
            foreach (Mover mover in movers)
            {
                Vector2 way = (toward ?? mover.Position) - mover.Position;
                // Without a target the way is zero, so the mover keeps its own velocity. Within
                // 0.4 of the target it does too, which for creeps means standing still.
                Vector2 velocity = way.Length() > 0.4f ? Vector2.Normalize(way) * 3 : mover.Velocity;
                space.Add(mover.Collider, mover.Position, velocity, mover.Position);
            }

            space.Step(Step);
            for (int i = 0; i < movers.Count; i++)
            {
                movers[i] = movers[i] with { Position = space.Positions[i] };
            }
        }
    }

    private sealed record Mover(Collider Collider, Vector2 Position, Vector2 Velocity);
}
