/*
 * Measures one physics step for creeps that steer towards the origin while sensors fly across
 * them. Each Battle owns a world, fills it in its constructor and already runs 200 steps there, so
 * the table doesn't time the random start. Advance then sets velocities through two queries and
 * updates the world, and its state carries over from call to call. A fixed seed makes battles of
 * equal size start alike.
 */
using System.Numerics;
using Brightloom.Bench.Harness;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Physics;
using Brightloom.Engine.Transforms;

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
        table.Compare("10,000 creeps against ten steps of 1,000", great.Advance, BenchTable.Times(10, small.Advance), goal: 1.5);
    }

    private sealed class Battle
    {
        private const uint Creep = 1, Shot = 2;

        private readonly World world = new();
        private readonly Components<LocalTransform> transforms;
        private readonly Components<Velocity> velocities;
        private readonly Query chasers;
        private readonly Query shots;
        private readonly float edge;
        private Rng rng = new(7);

        public Battle(int creeps, int shots)
        {
            world.Systems.Root.Add<PhysicsSystem>();
            transforms = world.Of<LocalTransform>();
            velocities = world.Of<Velocity>();
            // Creeps and shots have the same two components, so the Flying mark alone decides
            // which loop in Advance steers them.
            chasers = world.With<Velocity, LocalTransform>().Without<Flying>();
            this.shots = world.With<Velocity, LocalTransform>().With<Flying>();
            // The square reaches from -edge to edge, so its area equals the number of creeps:
            // 5,000 give an edge of about 35.4 and one creep for each unit of area. It must be set
            // before the first Add, which draws positions from it.
            edge = MathF.Sqrt(creeps) * 0.5f;
            for (int i = 0; i < creeps; i++)
            {
                Add(ColliderKind.Body, Creep, rng.NextFloat(0.3f, 0.6f));
            }

            for (int i = 0; i < shots; i++)
            {
                world.Add<Flying>(Add(ColliderKind.Sensor, Shot, 0.15f));
            }

            for (int i = 0; i < 200; i++)
            {
                Advance();
            }
        }

        public void Advance()
        {
            foreach (EntityRow creep in chasers)
            {
                Vector3 position = transforms[creep].Position;
                velocities[creep].Value = Vector2.Normalize(new Vector2(-position.X, -position.Y)) * 3;
            }

            foreach (EntityRow shot in shots)
            {
                Vector3 position = transforms[shot].Position;
                // Inside the square a shot isn't steered, and beyond it it is sent back through
                // the middle, so shots keep crossing the crowd however many steps are run.
                if (Math.Max(Math.Abs(position.X), Math.Abs(position.Y)) > edge)
                {
                    velocities[shot].Value = Vector2.Normalize(new Vector2(-position.X, -position.Y)) * 25;
                }
            }

            world.Update(Step);
        }

        private Entity Add(ColliderKind kind, uint category, float radius)
        {
            Entity entity = world.Create();
            (float sin, float cos) = MathF.SinCos(rng.NextFloat(0, MathF.Tau));
            world.Add(entity, LocalTransform.At(new Vector3(rng.NextFloat(-edge, edge), rng.NextFloat(-edge, edge), 0)));
            // For a creep this velocity counts for nothing, since the first Advance replaces it
            // before the world updates.
            world.Add(entity, new Velocity { Value = new Vector2(cos, sin) * 25 });
            world.Add(entity, new Collider { Kind = kind, Category = category, Mask = Creep, Shape = Shape.Circle(radius) });
            return entity;
        }

        private struct Flying;
    }
}
