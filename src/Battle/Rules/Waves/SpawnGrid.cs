namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>
/// Keeps newcomers from appearing inside others: which places around the hero are taken, in cells of one unit. He stands
/// in the middle one.
/// </summary>
internal sealed class SpawnGrid(World world)
{
    private const int Size = 70;
    private const int Middle = Size / 2;

    /// <summary>How far from its wish somebody may have to stand, in cells.</summary>
    private const int Reach = 20;

    /// <summary>The ways to all cells within reach, the nearest first.</summary>
    private static readonly Vector2[] Around =
    [
        .. from column in Enumerable.Range(-Reach, (2 * Reach) + 1)
           from row in Enumerable.Range(-Reach, (2 * Reach) + 1)
           orderby (column * column) + (row * row)
           select new Vector2(column, row),
    ];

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

    /// <summary>Takes a free place for a newcomer.</summary>
    /// <param name="wish">Where it would like to be. If that is taken, it stands as near as it can, so that it still comes from there.</param>
    /// <returns>Null if there is no room at all.</returns>
    public Vector2? FindRoom(Vector2 wish, SpawnableBounds room, in StageBoundariesData walls)
    {
        foreach (Vector2 step in Around)
        {
            Vector2 point = wish + step;
            (int Column, int Row) cell = CellAt(point, room);
            if (IsFree(cell, room) && walls.IsPointInside(point))
            {
                Take(cell, room);
                return point;
            }
        }

        return null;
    }

    /// <summary>The lower left cell of the room that somebody takes up around a point.</summary>
    private (int Column, int Row) CellAt(Vector2 point, SpawnableBounds room)
    {
        Vector2 corner = point - hero - (new Vector2(room.Width - 1, room.Height - 1) / 2);
        return (Middle + (int)MathF.Round(corner.X), Middle + (int)MathF.Round(corner.Y));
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
