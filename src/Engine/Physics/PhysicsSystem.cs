using System.Numerics;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Transforms;

namespace Brightloom.Engine.Physics;

/// <summary>
/// Moves the entities that have a <see cref="Velocity"/>, keeps bodies apart and lists what sensors overlap. Systems that
/// run before it see the overlaps of the step before.
/// </summary>
public sealed class PhysicsSystem
{
    private readonly PhysicsSpace space = new();
    private readonly Query colliding;
    private readonly Query bodiless;
    private readonly Components<Collider> colliders;
    private readonly Components<Velocity> velocities;
    private readonly Components<LocalTransform> transforms;
    private Entity[] owners = [];
    private Overlap[] overlaps = [];
    private int overlapCount;

    public PhysicsSystem(World world)
    {
        colliding = world.With<Collider, LocalTransform>();
        bodiless = world.With<Velocity, LocalTransform>().Without<Collider>();
        colliders = world.Of<Collider>();
        velocities = world.Of<Velocity>();
        transforms = world.Of<LocalTransform>();
    }

    /// <summary>What sensors overlapped in the latest step.</summary>
    public ReadOnlySpan<Overlap> Overlaps => overlaps.AsSpan(0, overlapCount);

    public void Step(float seconds)
    {
        foreach (Row mover in bodiless)
        {
            Vector2 velocity = velocities[mover].Value;
            RefuseNonsense(mover, transforms[mover], velocity, radius: 0);
            transforms[mover].Position += new Vector3(velocity * seconds, 0);
        }

        Gather();
        space.Step(seconds);
        Scatter();
        ListOverlaps();
    }

    private void Gather()
    {
        space.Clear();
        int count = 0;
        foreach (Row row in colliding)
        {
            ref Collider collider = ref colliders[row];
            ref LocalTransform transform = ref transforms[row];
            Vector2 velocity = velocities.Has(row) ? velocities[row].Value : default;
            Vector2 position = new(transform.Position.X, transform.Position.Y);
            RefuseNonsense(row, transform, velocity, collider.Shape.Radius);
            space.Add(collider, position, velocity, collider.LastPosition ?? position, transform.Angle, transform.Scale);
            Room.For(count + 1, ref owners);
            owners[count++] = row;
        }
    }

    private void Scatter()
    {
        int index = 0;
        foreach (Row row in colliding)
        {
            Vector2 position = space.Positions[index++];
            ref LocalTransform transform = ref transforms[row];
            transform.Position = new Vector3(position, transform.Position.Z);
            colliders[row].LastPosition = position;
        }
    }

    private void ListOverlaps()
    {
        overlapCount = space.Touches.Length;
        Room.For(overlapCount, ref overlaps);
        for (int i = 0; i < overlapCount; i++)
        {
            Touch touch = space.Touches[i];
            overlaps[i] = new Overlap(owners[touch.Sensor], owners[touch.Other], touch.SensorShape, touch.OtherShape);
        }
    }

    private static void RefuseNonsense(Entity entity, in LocalTransform transform, Vector2 velocity, float radius)
    {
        // A sum is finite only if all of its parts are, and so one test does for a healthy entity.
        float sum = transform.Position.X + transform.Position.Y + transform.Angle + transform.Scale + velocity.X + velocity.Y + radius;
        if (!float.IsFinite(sum))
        {
            throw new EntityException(
                $"{entity} can't take part in the physics with position {transform.Position}, angle {transform.Angle}, scale {transform.Scale}, "
                + $"velocity {velocity} and radius {radius}. The system that wrote the odd number has probably divided by zero "
                + "or normalized a vector without length: let it check the length first.");
        }
    }
}
