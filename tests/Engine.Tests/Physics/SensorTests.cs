/*
 * Checks which touches a PhysicsSpace reports for sensors, without an entity world around it. A
 * test adds colliders, steps the space and reads Touches. A touch names colliders by the order in
 * which they were added, and shapes by their order within the collider, whose own shape is 0.
 * AddShape extends the collider added last, so it must directly follow that collider's Add.
 */
using System.Numerics;
using Brightloom.Engine.Physics;

namespace Brightloom.Engine.Tests.Physics;

public sealed class SensorTests
{
    private const uint Creep = 1, Shot = 2;

    private readonly PhysicsSpace space = new();

    /// <summary>
    /// The two numbers place the second shape, while the sensor stays at the origin; many rows lie
    /// close to the limit. Circles of radius 1 and 0.5 meet at (1, 1), a distance of 1.41, but not
    /// at (1.1, 1.1), which is 1.56. The corner of the 4 by 2 box is (2, 1), and a circle at (2.4,
    /// 1.4) is 0.57 away, more than its 0.5. A capsule's length includes its round ends: one of 6
    /// reaches to 3, so a circle that begins at 3.1 is past it.
    /// </summary>
    public static TheoryData<string, Shape, Shape, float, float, bool> Pairs => new()
    {
        { "circles that overlap", Shape.Circle(1), Shape.Circle(0.5f), 1, 1, true },
        { "circles whose bounds alone overlap", Shape.Circle(1), Shape.Circle(0.5f), 1.1f, 1.1f, false },
        { "a small circle deep inside a great one", Shape.Circle(20), Shape.Circle(0.1f), 3, -4, true },
        { "a circle beside a box", Shape.Box(new(4, 2)), Shape.Circle(0.5f), 2.4f, 0, true },
        { "a circle off the corner of a box", Shape.Box(new(4, 2)), Shape.Circle(0.5f), 2.4f, 1.4f, false },
        { "a circle at the tip of a turned box", Shape.Box(new(4, 2), MathF.PI / 2), Shape.Circle(0.5f), 0, 2.4f, true },
        { "a circle far along a wall", Shape.Box(new(2, 9000)), Shape.Circle(0.5f), 1.2f, 4000, true },
        { "a circle past the end of a capsule", Shape.Capsule(6, 0.5f), Shape.Circle(0.5f), 3.6f, 0, false },
        { "capsules end to end", Shape.Capsule(6, 0.5f), Shape.Capsule(4, 0.5f), 4.9f, 0, true },
        { "capsules side by side", Shape.Capsule(6, 0.5f), Shape.Capsule(4, 0.5f), 0, 1.1f, false },
        { "crossed capsules", Shape.Capsule(6, 0.2f), Shape.Capsule(6, 0.2f, 1.2f), 0.5f, 0.5f, true },
        { "a capsule inside a box", Shape.Box(new(8, 8)), Shape.Capsule(2, 0.2f, 0.7f), 1, 1, true },
        { "boxes that overlap at a corner", Shape.Box(new(2, 2)), Shape.Box(new(2, 2)), 1.9f, 1.9f, true },
        { "a box off the slanted side of another", Shape.Box(new(2, 2), MathF.PI / 4), Shape.Box(new(2, 2)), 1.8f, 1.8f, false },
    };

    [Theory]
    [MemberData(nameof(Pairs))]
    public void A_sensor_reports_what_it_overlaps_once_a_step(string pair, Shape sensor, Shape other, float x, float y, bool overlap)
    {
        Add(Body(other), new(x, y));
        Add(Sensor(sensor), default);

        for (int step = 0; step < 2; step++)
        {
            // The second step runs without a Clear, so touches must be found anew each time,
            // neither added to the old ones nor left out as known.
            space.Step(0);
            Assert.True(space.Touches.Length == (overlap ? 1 : 0), $"{pair}: {space.Touches.Length} touches");
        }
    }

    /// <summary>
    /// The body has a radius of 0.5 and stands at (3, 0). The second flight ends 1 short of its
    /// centre and the third passes 1 beside it, too far for either shot. The first and the fourth
    /// cross it and end beyond.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 5, 0, true)]
    [InlineData(0, 0, 2, 0, false)]
    [InlineData(0, 1, 5, 1, false)]
    [InlineData(3, -4, 3, 4, true)]
    [InlineData(-500, 0, 500, 0, false)] // Put elsewhere, not flown.
    public void A_fast_shot_hits_what_it_flew_over(float fromX, float fromY, float toX, float toY, bool hit)
    {
        foreach (Shape shot in new[] { Shape.Circle(0.1f), Shape.Capsule(0.4f, 0.1f, 0.3f) })
        {
            space.Clear();
            Add(Body(Shape.Circle(0.5f)), new(3, 0));
            // The velocity is zero, so the path comes from cameFrom and the new position alone.
            space.Add(Sensor(shot), new(toX, toY), default, cameFrom: new(fromX, fromY));
            space.Step(1);

            Assert.Equal(hit, space.Touches.Length == 1);
        }
    }

    [Fact]
    public void A_touch_names_the_shapes_that_met()
    {
        // Turned by a quarter, the body's second shape lies to its left. The sensor's lies two to its right, for it is scaled too.
        space.Add(Body(Shape.Circle(1)), default, default, default, angle: MathF.PI / 2);
        space.AddShape(Shape.Circle(0.5f, offset: new(0, 1.5f)));
        space.Add(Sensor(Shape.Circle(0.1f)), new(-3.5f, 0), default, new(-3.5f, 0), angle: MathF.PI / 2, scale: 2);
        space.AddShape(Shape.Circle(0.1f, offset: new(0, -1)));

        space.Step(0);
        // The body's circles reach from -1 to 1 and from -2 to -1. The sensor's, scaled to a
        // radius of 0.2, lie at -3.5 and -1.5. Of the four pairs only the two second shapes meet.
        Assert.Equal([new SensorTouch(Sensor: 1, Other: 0, SensorShape: 1, OtherShape: 1)], space.Touches.ToArray());
    }

    [Fact]
    public void Only_the_mask_of_a_sensor_decides_what_it_reports()
    {
        Add(Body(Shape.Circle(1)) with { Mask = Shot }, default);
        // This sensor lies on both others but has an empty mask, so it reports nothing. The next
        // one looks for shots and finds this one, since a sensor can be reported too; the body is
        // a creep and is left out, whatever its own mask says.
        Add(Sensor(Shape.Circle(1)) with { Mask = 0 }, default);
        Add(Sensor(Shape.Circle(1)) with { Mask = Shot }, default);

        space.Step(0);

        Assert.Equal([new SensorTouch(Sensor: 2, Other: 1, 0, 0)], space.Touches.ToArray());
    }

    private static Collider Body(Shape shape) => new() { Kind = ColliderKind.Body, Category = Creep, Shape = shape };

    private static Collider Sensor(Shape shape) => new() { Kind = ColliderKind.Sensor, Category = Shot, Mask = Creep, Shape = shape };

    private void Add(Collider collider, Vector2 position) => space.Add(collider, position, velocity: default, cameFrom: position);
}
