/*
 * Checks both kinds of level ground: an endless field whose tiles follow the hero, and a closed
 * room whose walls stop him. Each test hands a level to LevelBoundsSetter and then moves the hero,
 * by setting his position for the field and by dragging the pointer for the room. xUnit makes a
 * new instance for each case, so no case sees the battle of another.
 */
namespace Brightloom.Vantra.Battle.Tests.Rules.Arena;

public sealed class LevelBoundsTests : IDisposable
{
    private readonly TestBattle battle = new();

    public void Dispose() => battle.Dispose();

    [Fact]
    public void The_ground_is_laid_anew_when_the_hero_comes_to_another_tile()
    {
        var level = new EndlessLevel("field") { Side = 20 };
        battle.Get<LevelBoundsSetter>().PrepareBounds(level);
        var changes = new List<(int, int)>();
        battle.World.Systems.Get<CalculatePlayerTileSystem>().TileChanged += (column, row) => changes.Add((column, row));

        // Tiles are centred on multiples of the side, so with 20 the border lies at 10. The first
        // place, 9.9, is still in tile (0, 0) and raises nothing; 10.1 gives column 1; -31 / 20 =
        // -1.55 gives row -2.
        foreach (Vector2 place in (Vector2[])[new(9.9f, 0), new(10.1f, 0), new(-9.9f, -31)])
        {
            battle.Of<LocalTransform>(battle.Hero).Point = place;
            battle.Steps(2);
        }

        Assert.Equal([(1, 0), (0, -2)], changes);
        var tiles = new Vector2[level.TileCount];
        level.PlaceFieldTo((1, 0), tiles);
        Assert.Equal([new(0, -20), new(20, -20), new(40, -20), new(0, 0), new(20, 0), new(40, 0), new(0, 20), new(20, 20), new(40, 20)], tiles);
    }

    [Theory]
    [InlineData(1, 0, 5, 1000)]
    [InlineData(-1, 0, 5, 1000)]
    [InlineData(0, 1, 1000, 7)]
    [InlineData(0, -1, 1000, 7)]
    public void Nobody_walks_through_the_walls_of_a_room(float x, float y, float mostX, float mostY)
    {
        battle.Get<LevelBoundsSetter>().PrepareBounds(new EnclosedLevel("room") { Width = 10, Height = 14 });

        battle.Loop.Input.PointerDown(new Vector2(500, 500));
        // Screen y grows downwards, so it is subtracted to make a positive y lead up in the world.
        battle.Loop.Input.PointerMove(new Vector2(500 + (x * 100), 500 - (y * 100)));
        battle.Steps(300);

        // Taking absolute values lets one limit serve both directions. The limits are half of the
        // room, 5 and 7; the 1000 leaves the other axis open.
        Vector2 place = Vector2.Abs(battle.Of<LocalTransform>(battle.Hero).Point);
        Assert.InRange(place.X, 0, mostX);
        Assert.InRange(place.Y, 0, mostY);
        // Without this, a hero who never moved would pass as well.
        Assert.True(place.Length() > 4);
    }
}
