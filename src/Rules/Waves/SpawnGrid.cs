namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>
/// Keeps newcomers from appearing inside others: which places around the hero are taken, in cells of one unit. He stands
/// in the middle one.
/// </summary>
internal sealed class SpawnGrid(World world)
{
    private const int Size = 70;
    private const int Middle = Size / 2;

    // Column after column.
    private readonly bool[] taken = new bool[Size * Size];
    private readonly Query enemies = world.With<SpawnableBounds, EnemyTag, LocalTransform>();
    private readonly Components<SpawnableBounds> bounds = world.Of<SpawnableBounds>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private Vector2 hero;

    public void Refresh(Vector2 hero)
    {
        this.hero = hero;
        Array.Clear(taken);
        foreach (EntityRow enemy in enemies)
        {
            Take(CellAt(transforms[enemy].Point, bounds[enemy]), bounds[enemy]);
        }
    }

    /// <summary>Finds a free place for a newcomer and takes it.</summary>
    /// <param name="wish">Where it would like to be. If that is taken, another place in the zones will do, and then any near it.</param>
    /// <returns>Null if there is no room at all.</returns>
    public Vector2? FindRoom(Vector2 wish, SpawnableBounds room, SpawnZonesOptions zones, in StageBoundariesData walls)
    {
        (int column, int row) = CellAt(wish, room);
        if (column is < 0 or >= Size || row is < 0 or >= Size)
        {
            return wish;
        }

        Vector2? found = IsFree((column, row), room) ? wish : FindOther((column * Size) + row, room, zones, walls);
        if (found is { } point)
        {
            Take(CellAt(point, room), room);
        }

        return found;
    }

    /// <summary>The lower left cell of the room that somebody takes up around a point.</summary>
    private (int Column, int Row) CellAt(Vector2 point, SpawnableBounds room)
    {
        Vector2 corner = point - hero - (new Vector2(room.Width - 1, room.Height - 1) / 2);
        return (Middle + (int)MathF.Round(corner.X), Middle + (int)MathF.Round(corner.Y));
    }

    private Vector2? FindOther(int wished, SpawnableBounds room, SpawnZonesOptions zones, in StageBoundariesData walls)
    {
        Vector2 origin = zones.OriginFor(hero);
        Vector2? nearest = null;
        int leastWay = int.MaxValue;
        for (int i = 2; i < 2 * taken.Length; i++)
        {
            // One above, one below, and so on to both ends.
            int cell = wished + ((i & 1) == 0 ? i / 2 : -i / 2);
            if (cell < 0 || cell >= taken.Length || !IsFree((cell / Size, cell % Size), room))
            {
                continue;
            }

            Vector2 point = hero + new Vector2((cell / Size) - Middle, (cell % Size) - Middle) + (new Vector2(room.Width - 1, room.Height - 1) / 2);
            if (!walls.IsPointInside(point))
            {
                continue;
            }

            if (zones.Contains(point - origin))
            {
                return point;
            }

            int columns = (cell / Size) - (wished / Size);
            int rows = (cell % Size) - (wished % Size);
            int way = (columns * columns) + (rows * rows);
            if (way < leastWay)
            {
                leastWay = way;
                nearest = point;
            }
        }

        return nearest;
    }

    private bool IsFree((int Column, int Row) corner, SpawnableBounds room)
    {
        for (int i = 0; i < room.Width; i++)
        {
            if (Part(corner.Column + i, corner.Row, room.Height).Contains(true))
            {
                return false;
            }
        }

        return true;
    }

    private void Take((int Column, int Row) corner, SpawnableBounds room)
    {
        for (int i = 0; i < room.Width; i++)
        {
            Part(corner.Column + i, corner.Row, room.Height).Fill(true);
        }
    }

    /// <summary>As much of a column as lies in the grid.</summary>
    private Span<bool> Part(int column, int row, int height)
    {
        int from = Math.Clamp(row, 0, Size);
        int to = Math.Clamp(row + height, 0, Size);
        return column is < 0 or >= Size ? [] : taken.AsSpan((column * Size) + from, to - from);
    }
}
