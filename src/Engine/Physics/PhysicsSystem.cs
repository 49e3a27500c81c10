using System.Numerics;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Entities.Systems;
using Brightloom.Engine.Transforms;

namespace Brightloom.Engine.Physics;

/// <summary>
/// Moves the entities that have a <see cref="Velocity"/>, keeps bodies apart and lists what sensors overlap. Systems that
/// run before it see the overlaps of the step before. A collider with more than one shape has the others in its
/// <see cref="Items{T}"/> of <see cref="Shape"/>.
/// </summary>
public sealed class PhysicsSystem(World world) : EntitySystem(world)
{
    private readonly PhysicsSpace space = new();
    private readonly HashSet<Entity> reported = [];
    private readonly Query colliding = world.With<Collider, LocalTransform>();
    private readonly Query bodiless = world.With<Velocity, LocalTransform>().Without<Collider>();
    private readonly Components<Collider> colliders = world.Of<Collider>();
    private readonly Components<Items<Shape>> moreShapes = world.Of<Items<Shape>>();
    private readonly Components<Velocity> velocities = world.Of<Velocity>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private Entity[] owners = [];
    private Overlap[] overlaps = [];
    private int overlapCount;

    /// <summary>What sensors overlapped in the latest step.</summary>
    public ReadOnlySpan<Overlap> Overlaps => overlaps.AsSpan(0, overlapCount);

    protected override void OnUpdate()
    {
        foreach (EntityRow mover in bodiless)
        {
            Vector2 way = velocities[mover].Value * Delta;
            if (World.ParentOf(mover) == Entity.None && IsSound(mover, way.X + way.Y))
            {
                transforms[mover].Position += new Vector3(way, 0);
            }
        }

        int count = Gather();
        space.Step(Delta);
        Scatter(count);
        ListOverlaps();
    }

    private int Gather()
    {
        space.Clear();
        int count = 0;
        foreach (EntityRow row in colliding)
        {
            ref Collider collider = ref colliders[row];
            Entity entity = row;
            ref LocalTransform place = ref transforms[row];
            Vector2 velocity = velocities.Has(row) ? velocities[row].Value : default;
            Vector2 position = place.Point;
            float angle = place.Angle, scale = place.Scale;
            if (World.ParentOf(entity) != Entity.None)
            {
                // A child is carried along and has no way of its own.
                WorldTransform carried = PlaceInWorld(entity);
                (position, angle, scale) = (carried.Point, carried.Angle, carried.Scale.Y);
                velocity = default;
            }

            // A sum is a number only if all of its parts are.
            if (!IsSound(entity, position.X + position.Y + angle + scale + velocity.X + velocity.Y + collider.Shape.Radius))
            {
                continue;
            }

            space.Add(collider, position, velocity, collider.LastPosition ?? position, angle, scale);
            if (moreShapes.Has(row))
            {
                foreach (Shape shape in moreShapes[row])
                {
                    space.AddShape(shape);
                }
            }

            Capacity.For(count + 1, ref owners);
            owners[count++] = entity;
        }

        return count;
    }

    /// <summary>Where a child stands now; its <see cref="WorldTransform"/> is from the frame before.</summary>
    private WorldTransform PlaceInWorld(Entity entity)
    {
        Entity parent = World.ParentOf(entity);
        WorldTransform above = transforms.Has(parent) ? PlaceInWorld(parent) : WorldTransform.Unmoved;
        return above.Carry(transforms[entity], Vector2.One);
    }

    private void Scatter(int count)
    {
        for (int i = 0; i < count; i++)
        {
            Vector2 position = space.Positions[i];
            colliders[owners[i]].LastPosition = position;
            if (World.ParentOf(owners[i]) == Entity.None)
            {
                transforms[owners[i]].Point = position;
            }
        }
    }

    private void ListOverlaps()
    {
        overlapCount = space.Touches.Length;
        Capacity.For(overlapCount, ref overlaps);
        for (int i = 0; i < overlapCount; i++)
        {
            SensorTouch touch = space.Touches[i];
            overlaps[i] = new Overlap(owners[touch.Sensor], owners[touch.Other], touch.SensorShape, touch.OtherShape);
        }
    }

    /// <summary>An entity with odd numbers is left out, as it would spoil whatever it touches.</summary>
    private bool IsSound(Entity entity, float sumOfNumbers)
    {
        if (float.IsFinite(sumOfNumbers))
        {
            return true;
        }

        if (reported.Add(entity))
        {
            Log.Error(
                "An entity left the physics because its place, velocity or radius isn't a number. Look for a division by zero, "
                + $"such as the direction between two equal points, in what moves or scales it. {World.Describe(entity)}");
        }

        return false;
    }
}
