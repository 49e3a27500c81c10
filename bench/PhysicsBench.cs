/*
 * Measures a physics step for a dense crowd of circles, once with shots flying through it and once
 * at two crowd sizes to see how the cost grows. Run hands the Advance method of each Battle to the
 * table, so every measured call moves the same battle on from where the last one left it. A Battle
 * keeps its bodies in parallel arrays, creeps first and shots behind them, and its constructor
 * already plays 200 steps, so the measurement meets a crowd that has been pressing together.
 */
using System.Numerics;
using Brightloom.Bench.Harness;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Physics;

namespace Brightloom.Bench;

/// <summary>One physics step of a crowd that presses towards the hero while shots fly through it.</summary>
internal static class PhysicsBench
{
    private const float Step = 1f / 60;

    public static void Run(BenchTable table)
    {
        var battle = new Battle(creeps: 5000, shots: 2000);
        table.Timed("5,000 creeps in a dense crowd, 2,000 shots", battle.Advance, goalMilliseconds: 3);
        table.Allocates("bytes a step", battle.Advance);

        // Both crowds are equally dense, so ten times as many should cost about ten times as much.
        var small = new Battle(creeps: 1000, shots: 0);
        var great = new Battle(creeps: 10_000, shots: 0);
        table.Compare("10,000 creeps against ten steps of 1,000", great.Advance, () => Repeat(10, small.Advance), goal: 1.5);
    }

    private static void Repeat(int times, Action work)
    {
        for (int i = 0; i < times; i++)
        {
            work();
        }
    }

    private sealed class Battle
    {
        private const uint Creep = 1, Shot = 2;

        private readonly PhysicsSpace space = new();
        private readonly Collider[] colliders;
        private readonly Vector2[] positions;
        private readonly Vector2[] before;
        private readonly Vector2[] velocities;
        private readonly float edge;
        private readonly int creeps;

        public Battle(int creeps, int shots)
        {
            // The fixed seed gives the same bodies on each run, which keeps results comparable.
            var rng = new Rng(7);
            this.creeps = creeps;
            // This is half the side of a square with an area equal to the number of creeps, so
            // there is one creep per unit of area at any size. For 10,000 creeps it is 50, a
            // square 100 wide.
            edge = MathF.Sqrt(creeps) * 0.5f;
            colliders = new Collider[creeps + shots];
            positions = new Vector2[colliders.Length];
            velocities = new Vector2[colliders.Length];
            for (int i = 0; i < colliders.Length; i++)
            {
                bool isCreep = i < creeps;
                positions[i] = new Vector2(rng.NextFloat(-edge, edge), rng.NextFloat(-edge, edge));
                (float sin, float cos) = MathF.SinCos(rng.NextFloat(0, MathF.Tau));
                velocities[i] = new Vector2(cos, sin) * 25;
                // Creeps and shots both mask creeps only, so no mask names the shots.
                colliders[i] = isCreep
                    ? new Collider { Kind = ColliderKind.Body, Category = Creep, Mask = Creep, Shape = Shape.Circle(rng.NextFloat(0.3f, 0.6f)) }
                    : new Collider { Kind = ColliderKind.Sensor, Category = Shot, Mask = Creep, Shape = Shape.Circle(0.15f) };
            }

            // It has to be a copy of its own, equal to the start, so that the first step sees no
            // earlier movement.
            before = [.. positions];
            for (int i = 0; i < 200; i++)
            {
                Advance();
            }
        }

        public void Advance()
        {
            space.Clear();
            for (int i = 0; i < colliders.Length; i++)
            {
                if (i < creeps)
                {
                    velocities[i] = Vector2.Normalize(-positions[i]) * 3;
                }
                else if (Math.Max(Math.Abs(positions[i].X), Math.Abs(positions[i].Y)) > edge)
                {
                    // A shot flies straight until it leaves the square and is then sent back to
                    // the centre at its old speed, so the shots keep crossing the crowd.
                    velocities[i] = -positions[i] / positions[i].Length() * 25;
                }

                space.Add(colliders[i], positions[i], velocities[i], before[i]);
            }

            space.Step(Step);
            // The old positions must be saved before the new ones overwrite them. Copying back by
            // index relies on the space listing bodies in the order in which they were added.
            positions.CopyTo(before, 0);
            space.Positions.CopyTo(positions);
        }
    }
}
