/*
 * Checks the system that works out the world place of each entity from its local transform and its
 * parent. The constructor adds the system to an empty world. The tests then create entities, run
 * an update and read the resulting WorldTransform.
 */
using System.Numerics;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Transforms;

namespace Brightloom.Engine.Tests.Transforms;

public sealed class TransformSystemTests
{
    private readonly World world = new();

    public TransformSystemTests() => world.Systems.Root.Add<TransformSystem>();

    [Theory]
    [InlineData(0, 1, 1, 13, 20, 0.5f, 1, 1)]
    [InlineData(0, 2, 1, 16, 20, 0.5f, 2, 2)]
    [InlineData(MathF.PI / 2, 2, 1, 10, 26, (MathF.PI / 2) + 0.5f, 2, 2)]
    [InlineData(0, 1, -1, 7, 20, -0.5f, -1, 1)] // Mirrored, so the child stands on the other side and turns the other way.
    public void A_child_turns_grows_and_flips_with_its_parent(
        float angle, float scale, float flip, float x, float y, float childAngle, float width, float height)
    {
        // The child is made first: its parent must be placed before it all the same.
        Entity child = Placed(LocalTransform.At(new Vector3(3, 0, 0), angle: 0.5f));
        // In the third row the offset (3, 0) doubles to (6, 0), turns by a quarter to (0, 6) and
        // lands at (10, 26). In the mirrored row it becomes (-3, 0), which gives 7.
        Entity parent = Placed(LocalTransform.At(new Vector3(10, 20, 0), angle, scale));
        world.Add(parent, new VisualScale { Value = new Vector2(flip, 1) });
        world.Attach(child, parent);

        world.Update(0);

        WorldTransform place = world.Of<WorldTransform>()[child];
        // Rounded, because the sine and cosine of a quarter turn leave tiny remainders in floats.
        Assert.Equal((x, y), (MathF.Round(place.Position.X, 4), MathF.Round(place.Position.Y, 4)));
        Assert.Equal(childAngle, place.Angle, 5);
        Assert.Equal(new Vector2(width, height), place.Scale);
    }

    [Fact]
    public void What_is_not_a_number_is_put_back_where_it_was()
    {
        Entity creep = Placed(LocalTransform.At(new Vector3(4, 5, 0)));
        // This first update is needed to give the entity a valid place to return to.
        world.Update(0);
        // Normalizing a zero vector divides zero by zero, so each coordinate becomes NaN.
        world.Of<LocalTransform>()[creep].Position += Vector3.Normalize(Vector3.Zero);
        world.Update(0);
        Assert.Equal(new Vector3(4, 5, 0), world.Of<LocalTransform>()[creep].Position);
        Assert.Equal(new Vector3(4, 5, 0), world.Of<WorldTransform>()[creep].Position);
    }

    private Entity Placed(LocalTransform transform)
    {
        Entity entity = world.Create();
        world.Add(entity, transform);
        return entity;
    }
}
