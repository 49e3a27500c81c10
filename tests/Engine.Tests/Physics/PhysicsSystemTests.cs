using System.Numerics;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Physics;
using Brightloom.Engine.Transforms;

namespace Brightloom.Engine.Tests.Physics;

public sealed class PhysicsSystemTests
{
    private readonly World world = new();
    private readonly PhysicsSystem physics;

    public PhysicsSystemTests() => physics = new PhysicsSystem(world);

    [Fact]
    public void An_overlap_follows_the_radius_and_ends_with_the_collider()
    {
        Entity shot = Add(ColliderKind.Sensor, 0.5f, new(0, 0, 1));
        Entity creep = Add(ColliderKind.Body, 0.5f, new(2, 0, 0));
        physics.Step(1);
        Assert.Equal(0, physics.Overlaps.Length);

        world.Of<Collider>()[shot].Shape.Radius = 1.6f;
        physics.Step(1);
        Assert.Equal([new Overlap(shot, creep, 0, 0)], physics.Overlaps.ToArray());

        world.Remove<Collider>(creep);
        physics.Step(1);
        Assert.Equal(0, physics.Overlaps.Length);
    }

    [Fact]
    public void A_shot_that_other_systems_move_hits_what_lies_between_two_steps()
    {
        Entity shot = Add(ColliderKind.Sensor, 0.1f, new(-3, 0, 0));
        Entity creep = Add(ColliderKind.Body, 0.5f, default);
        physics.Step(1);
        world.Of<LocalTransform>()[shot].Position.X = 3;
        physics.Step(1);

        Assert.Equal([new Overlap(shot, creep, 0, 0)], physics.Overlaps.ToArray());
    }

    [Fact]
    public void A_velocity_moves_an_entity_also_after_it_has_lost_its_collider()
    {
        Entity creep = Add(ColliderKind.Body, 0.5f, new(0, 0, 7));
        world.Add(creep, new Velocity { Value = new(2, -1) });
        physics.Step(1);
        world.Remove<Collider>(creep);
        physics.Step(1);

        Assert.Equal(new Vector3(4, -2, 7), world.Of<LocalTransform>()[creep].Position);
    }

    [Fact]
    public void A_position_that_is_no_number_is_an_error_that_names_the_entity()
    {
        Add(ColliderKind.Body, 0.5f, default);
        Entity lost = Add(ColliderKind.Body, 0.5f, new(float.NaN, 0, 0));

        EntityException error = Assert.Throws<EntityException>(() => physics.Step(1));

        Assert.StartsWith(lost.ToString(), error.Message, StringComparison.Ordinal);
        Assert.Contains("NaN", error.Message, StringComparison.Ordinal);
    }

    private Entity Add(ColliderKind kind, float radius, Vector3 position)
    {
        Entity entity = world.Create();
        world.Add(entity, LocalTransform.At(position));
        world.Add(entity, new Collider { Kind = kind, Category = 1, Mask = 1, Shape = Shape.Circle(radius) });
        return entity;
    }
}
