/*
 * Runs the physics system inside an entity world, to check what it takes from components and what
 * it gives back. The constructor adds the system to the world's root, so world.Update steps it;
 * tests change components between updates and then read the overlaps or the transforms. Add gives
 * all colliders the same category and mask, so shape and place alone decide what meets.
 */
using System.Numerics;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Physics;
using Brightloom.Engine.Transforms;

namespace Brightloom.Engine.Tests.Physics;

public sealed class PhysicsSystemTests
{
    private readonly World world = new();
    private readonly PhysicsSystem physics;

    public PhysicsSystemTests() => physics = world.Systems.Root.Add<PhysicsSystem>();

    [Fact]
    public void An_overlap_follows_the_radius_and_ends_with_the_collider()
    {
        Entity shot = Add(ColliderKind.Sensor, 0.5f, new(0, 0, 1));
        Entity creep = Add(ColliderKind.Body, 0.5f, new(2, 0, 0));
        world.Update(1);
        Assert.Equal(0, physics.Overlaps.Length);

        // The shape is changed in place and must count in the next update. The radii now add up to
        // 2.1, more than the distance of 2 in the plane. With the difference in Z it would be
        // 2.24, so the overlap also shows that Z is left out.
        world.Of<Collider>()[shot].Shape.Radius = 1.6f;
        world.Update(1);
        Assert.Equal([new Overlap(shot, creep, 0, 0)], physics.Overlaps.ToArray());

        world.Remove<Collider>(creep);
        world.Update(1);
        Assert.Equal(0, physics.Overlaps.Length);
    }

    [Fact]
    public void A_shot_that_other_systems_move_hits_what_lies_between_two_steps()
    {
        Entity shot = Add(ColliderKind.Sensor, 0.1f, new(-3, 0, 0));
        Entity creep = Add(ColliderKind.Body, 0.5f, default);
        // This update gives the shot a position to come from. It then jumps from -3 to 3 without a
        // velocity and touches the creep at neither end, so the path between must be tested.
        world.Update(1);
        world.Of<LocalTransform>()[shot].Position.X = 3;
        world.Update(1);

        Assert.Equal([new Overlap(shot, creep, 0, 0)], physics.Overlaps.ToArray());
    }

    [Fact]
    public void A_velocity_moves_an_entity_also_after_it_has_lost_its_collider()
    {
        Entity creep = Add(ColliderKind.Body, 0.5f, new(0, 0, 7));
        world.Add(creep, new Velocity { Value = new(2, -1) });
        world.Update(1);
        world.Remove<Collider>(creep);
        world.Update(1);

        // Two updates of one second each add (2, -1), one with the collider and one without; Z
        // stays as it was.
        Assert.Equal(new Vector3(4, -2, 7), world.Of<LocalTransform>()[creep].Position);
    }

    [Fact]
    public void A_child_collides_where_its_parent_has_carried_it()
    {
        Entity creep = Add(ColliderKind.Body, 0.5f, new(5, 4, 0));
        Entity hero = world.Create();
        world.Add(hero, LocalTransform.At(new(5, 0, 0), angle: MathF.PI / 2, scale: 2));
        Entity sword = Add(ColliderKind.Sensor, 0.1f, new(0, 3, 0));
        world.Add<Items<Shape>>(sword);
        // The offset takes this shape to (2, 0) as seen from the hero. Scaled by 2 and turned by a
        // quarter that is (0, 4), and with the hero at (5, 0) it lands on the creep at (5, 4). The
        // collider's own shape ends up at (-1, 0) and misses, so the overlap names shape 1.
        world.Of<Items<Shape>>()[sword].Add(Shape.Circle(0.1f, offset: new(2, -3)));
        world.Attach(sword, hero);

        world.Update(1);

        Assert.Equal([new Overlap(sword, creep, 1, 0)], physics.Overlaps.ToArray());
        // The place in the world serves the collision alone and must not end up in the local
        // position.
        Assert.Equal(new Vector3(0, 3, 0), world.Of<LocalTransform>()[sword].Position);
    }

    [Fact]
    public void An_entity_that_has_no_real_position_is_reported_by_name_and_harms_no_other()
    {
        using var log = new LogLines();
        Entity creep = Add(ColliderKind.Body, 0.5f, default);
        Entity lost = Add(ColliderKind.Body, 0.5f, new(float.NaN, 0, 0));

        // Two updates, one report: the bad position is still there in the second.
        world.Update(1);
        world.Update(1);

        Assert.Single(log.With(lost.ToString()), line => line.Contains("NaN", StringComparison.Ordinal));
        Assert.Equal(Vector3.Zero, world.Of<LocalTransform>()[creep].Position);
    }

    private Entity Add(ColliderKind kind, float radius, Vector3 position)
    {
        Entity entity = world.Create();
        world.Add(entity, LocalTransform.At(position));
        world.Add(entity, new Collider { Kind = kind, Category = 1, Mask = 1, Shape = Shape.Circle(radius) });
        return entity;
    }
}
