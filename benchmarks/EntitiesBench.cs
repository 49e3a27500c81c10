/*
 * Compares the entity world with hand-written loops over arrays for moving, chasing, churning and
 * looking up, and also measures memory and the cost of many small queries. In the comparisons both
 * sides are local functions that capture their data, so building the data stays outside the
 * measured time. The state lives on between calls: positions keep moving and the churned
 * populations keep changing. Each part builds a world of its own, so the parts don't depend on
 * each other's data.
 */
using System.Numerics;
using Brightloom.Bench.Harness;
using Brightloom.Bench.Samples;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Maths;

namespace Brightloom.Bench;

/// <summary>The entity world against the same work done by hand on plain arrays.</summary>
internal static class EntitiesBench
{
    private const float Step = 1 / 60f;

    internal static void Run(BenchTable table)
    {
        Move(table);
        Chase(table);
        Churn(table);
        LookUp(table);
        Weigh(table);
        AskSparsely(table);
    }

    private static void Move(BenchTable table)
    {
        const int count = 100_000;
        // The raw positions start at zero, as do the components added below without a value, so
        // both sides do the same sums.
        var rawPositions = new Position[count];
        var rawVelocities = new Velocity[count];
        var world = new World();
        for (int i = 0; i < count; i++)
        {
            rawVelocities[i].Value = new Vector3(i, 1, 0);
            Entity entity = world.Create();
            world.Add<Position>(entity);
            world.Add(entity, rawVelocities[i]);
        }

        // The component stores and the query are fetched once, so the loop pays only for iterating
        // and for access by row.
        Components<Position> positions = world.Of<Position>();
        Components<Velocity> velocities = world.Of<Velocity>();
        Query moving = world.With<Position, Velocity>();

        void Raw()
        {
            for (int i = 0; i < rawPositions.Length; i++)
            {
                rawPositions[i].Value += rawVelocities[i].Value * Step;
            }
        }

        // This local function hides the method around it, so the comparison below receives the
        // loop and not the whole benchmark.
        void Move()
        {
            foreach (EntityRow e in moving)
            {
                positions[e].Value += velocities[e].Value * Step;
            }
        }

        table.Compare("A  move 100,000", Move, Raw, 2.5);
    }

    private static void Chase(BenchTable table)
    {
        const int count = 10_000;
        var rawPositions = new Position[count];
        var world = new World();
        for (int i = 0; i < count; i++)
        {
            // The enemies start on a grid of 100 by 100; number 1234 stands at (34, 12).
            rawPositions[i].Value = new Vector3(i % 100, i / 100, 0);
            Entity entity = world.Create();
            world.Add(entity, rawPositions[i]);
            world.Add<Enemy>(entity);
            // The three lowest bits decide on the extra components, which gives eight
            // combinations. Number 5, binary 101, gets Velocity and Health but not Marked. The
            // query asks for none of these, so it has to find its enemies across all eight kinds.
            if ((i & 1) != 0)
            {
                world.Add<Velocity>(entity);
            }

            if ((i & 2) != 0)
            {
                world.Add<Marked>(entity);
            }

            if ((i & 4) != 0)
            {
                world.Add<Health>(entity);
            }
        }

        Components<Position> positions = world.Of<Position>();
        Query enemies = world.With<Enemy, Position>();
        // The halves keep the hero off the grid, so no enemy starts exactly on him, where
        // Normalize would divide zero by zero.
        var hero = new Vector3(50.5f, 50.5f, 0);

        void Raw()
        {
            for (int i = 0; i < rawPositions.Length; i++)
            {
                rawPositions[i].Value += Vector3.Normalize(hero - rawPositions[i].Value) * Step;
            }
        }

        void Ours()
        {
            foreach (EntityRow enemy in enemies)
            {
                // The reference makes the addition below write into the component itself; a plain
                // local would only change a copy.
                ref Vector3 position = ref positions[enemy].Value;
                position += Vector3.Normalize(hero - position) * Step;
            }
        }

        table.Compare("B  chase, 10,000 of 8 kinds", Ours, Raw, 1.1);
    }

    /// <summary>Each frame 200 of 10,000 die at random, 200 are born, and 400 each are marked and unmarked at random.</summary>
    private static void Churn(BenchTable table)
    {
        const int count = 10_000;
        const int births = 200;
        const int marks = 400;

        var rng = new Rng(2);
        // The random numbers are drawn beforehand so that drawing them isn't measured. The length
        // is 2 to the power of 16, so masking a running counter with 0xFFFF wraps it: 65,536 reads
        // entry 0 again.
        var choices = new int[65_536];
        for (int i = 0; i < choices.Length; i++)
        {
            choices[i] = rng.NextInt(0, count);
        }

        var raw = new RawCreeps(count);
        int rawChoice = 0;

        void Raw()
        {
            for (int i = 0; i < marks; i++)
            {
                raw.Mark(raw.Alive[choices[rawChoice++ & 0xFFFF]], true);
                raw.Mark(raw.Alive[choices[rawChoice++ & 0xFFFF]], false);
            }

            for (int i = 0; i < births; i++)
            {
                // The reference lets the newborn take the slot of the dead one, so the list stays
                // at 10,000 living creeps and any later choice hits a living one, even if the same
                // slot comes up twice in a frame.
                ref (int Id, int Generation) creep = ref raw.Alive[choices[rawChoice++ & 0xFFFF]];
                raw.Destroy(creep);
                creep = raw.Create(Vector3.One, Vector3.One, 1);
            }
        }

        // Each call builds a world, a list and a counter of its own, which the returned action
        // keeps. Both variants therefore read the same choices from the start and can't disturb
        // each other.
        Action Frame(bool isBuffered)
        {
            var world = new World();
            var alive = new Entity[count];
            int choice = 0;
            for (int i = 0; i < count; i++)
            {
                // The first entities have no components; those that replace them bring Position,
                // Velocity and Health, so the mixture changes as frames go by.
                alive[i] = world.Create();
            }

            void Buffered()
            {
                CommandBuffer commands = world.CreateBuffer();
                for (int i = 0; i < marks; i++)
                {
                    commands.Add(alive[choices[choice++ & 0xFFFF]], default(Marked));
                    commands.Remove<Marked>(alive[choices[choice++ & 0xFFFF]]);
                }

                for (int i = 0; i < births; i++)
                {
                    // The slot takes the entity that the buffer returns before Play has run. If
                    // the slot is chosen again in the same frame, the buffer is told to destroy an
                    // entity that it has itself created.
                    ref Entity creep = ref alive[choices[choice++ & 0xFFFF]];
                    commands.Destroy(creep);
                    creep = commands.Create();
                    commands.Add(creep, new Position { Value = Vector3.One });
                    commands.Add(creep, new Velocity { Value = Vector3.One });
                    commands.Add(creep, new Health { Left = 1 });
                }

                // The recorded changes have to be played before the world is updated, so that this
                // frame ends with the same kind of changes as the direct one.
                commands.Play();
                world.Update(Step);
            }

            void Direct()
            {
                for (int i = 0; i < marks; i++)
                {
                    world.Add<Marked>(alive[choices[choice++ & 0xFFFF]]);
                    world.Remove<Marked>(alive[choices[choice++ & 0xFFFF]]);
                }

                for (int i = 0; i < births; i++)
                {
                    ref Entity creep = ref alive[choices[choice++ & 0xFFFF]];
                    world.Destroy(creep);
                    creep = world.Create();
                    world.Add(creep, new Position { Value = Vector3.One });
                    world.Add(creep, new Velocity { Value = Vector3.One });
                    world.Add(creep, new Health { Left = 1 });
                }

                world.Update(Step);
            }

            return isBuffered ? Buffered : Direct;
        }

        Action buffered = Frame(isBuffered: true);
        table.Compare("C  churn through a buffer", buffered, Raw, 12);
        table.Compare("C  churn directly", Frame(isBuffered: false), Raw, 6);
        // The same action is used again, so allocations are counted in a world that has already
        // churned for the whole comparison.
        table.Allocates("C  allocated a frame", buffered);
    }

    private static void LookUp(BenchTable table)
    {
        const int count = 10_000;
        var world = new World();
        var rawPositions = new Position[count];
        var rawAlive = new bool[count];
        var entities = new Entity[count];
        for (int i = 0; i < count; i++)
        {
            rawPositions[i].Value = new Vector3(i);
            rawAlive[i] = true;
            entities[i] = world.Create();
            world.Add(entities[i], rawPositions[i]);
        }

        var rng = new Rng(1);
        var rawTargets = new int[count];
        var targets = new Entity[count];
        for (int i = 0; i < count; i++)
        {
            // Both sides look up the same targets in the same order, and a target may occur
            // several times.
            rawTargets[i] = rng.NextInt(0, count);
            targets[i] = entities[rawTargets[i]];
        }

        Components<Position> positions = world.Of<Position>();
        // Both loops add their result to this captured variable, so the compiler can't drop the
        // look-ups as unused work.
        float sum = 0;

        void Raw()
        {
            float found = 0;
            foreach (int target in rawTargets)
            {
                // This check stands for the one that TryGet makes. Here all entities are alive and
                // have a position, so both sides find every target.
                if (rawAlive[target])
                {
                    found += rawPositions[target].Value.X;
                }
            }

            sum += found;
        }

        void Ours()
        {
            float found = 0;
            foreach (Entity target in targets)
            {
                if (positions.TryGet(target, out Position position))
                {
                    found += position.Value.X;
                }
            }

            sum += found;
        }

        table.Compare("D  10,000 random look-ups", Ours, Raw, 6.5);
    }

    /// <summary>Memory of 100,000 entities with 96 bytes of data each.</summary>
    private static void Weigh(BenchTable table)
    {
        const int count = 100_000;
        // A full collection before and after leaves mostly living objects in the difference.
        long before = GC.GetTotalMemory(forceFullCollection: true);
        var world = new World();
        for (int i = 0; i < count; i++)
        {
            Entity entity = world.Create();
            // The matrix takes 64 bytes, the vector and the quaternion 16 each, which makes the 96
            // bytes of data.
            world.Add<Matrix4x4>(entity);
            world.Add<Vector4>(entity);
            world.Add<Quaternion>(entity);
        }

        long bytes = GC.GetTotalMemory(forceFullCollection: true) - before;
        // Without this the world could be collected during the second measurement, as nothing uses
        // it afterwards.
        GC.KeepAlive(world);
        table.Value("E  memory an entity, 96 of it data", (double)bytes / count, "B", 165);
    }

    /// <summary>What 190 systems cost that each find 20 entities, strewn among 10,000.</summary>
    private static void AskSparsely(BenchTable table)
    {
        const int queryCount = 190;
        const int matches = 20;
        var world = new World();
        var entities = new Entity[10_000];
        for (int i = 0; i < entities.Length; i++)
        {
            entities[i] = world.Create();
            world.Add<Position>(entities[i]);
        }

        var queries = new List<Query>();
        // This fills the queries before anything is timed; Marked is merely the type from which
        // the others are built.
        AddRow<Marked>();
        Components<Position> positions = world.Of<Position>();

        void Ours()
        {
            foreach (Query query in queries)
            {
                foreach (EntityRow e in query)
                {
                    positions[e].Value.X += 1;
                }
            }
        }

        table.Timed("F  190 queries, 20 matches each", Ours, 0.03);

        // Every query asks for a component type of its own: the pairs of 14 types, each made from the one before.
        void AddRow<TRow>()
        {
            // A row adds up to 14 queries, so 13 rows give 182 and the 14th stops after 8 more.
            AddPair<TRow, Marked>(14);
            if (queries.Count < queryCount)
            {
                // The recursion wraps the row type once more each time, and only the number of
                // queries ends it.
                AddRow<Another<TRow>>();
            }
        }

        void AddPair<TRow, TColumn>(int left)
        {
            if (left == 0 || queries.Count == queryCount)
            {
                return;
            }

            for (int i = 0; i < matches; i++)
            {
                // The matches lie 500 apart and are shifted by the number of queries so far: query
                // 3 gets entities 3, 503 and so on up to 9503. The shift stays below 190, so no
                // entity gets two pairs and the highest index is 9689.
                world.Add<Pair<TRow, TColumn>>(entities[(i * entities.Length / matches) + queries.Count]);
            }

            queries.Add(world.With<Position, Pair<TRow, TColumn>>());
            AddPair<TRow, Another<TColumn>>(left - 1);
        }
    }

    private struct Position
    {
        public Vector3 Value;
    }

    private struct Velocity
    {
        public Vector3 Value;
    }

    private struct Health
    {
        public int Left;
    }

    /// <summary>
    /// The empty structs carry no data and serve only as types to ask for.
    /// </summary>
    private struct Enemy;

    private struct Marked;

    /// <summary>
    /// Each nesting is a type of its own, so Another of Marked and Another of that count as
    /// different components.
    /// </summary>
    private struct Another<T>;

    private struct Pair<TRow, TColumn>;
}
