namespace Brightloom.Vantra.Battle.Rules.Arena;

/// <summary>The land of one level: how far it reaches and what lies there.</summary>
/// <param name="Name">Of its scene, which is also the id of its episode.</param>
public abstract record LevelShape(string Name)
{
    public abstract StageBoundariesData Boundaries { get; }

    /// <summary>What lies there from the start.</summary>
    public IReadOnlyList<StageObject> Objects { get; init; } = [];

    /// <summary>Where the middle of the picture may be, as the least and the greatest place; null lets it follow the hero everywhere.</summary>
    /// <param name="seen">Width and height of the picture, in world units.</param>
    public abstract (Vector2 Least, Vector2 Most)? CameraArea(Vector2 seen);
}

/// <summary>Land without an end: pieces of ground that are laid anew around the hero as he goes from one to the next.</summary>
public abstract record TileableLevel(string Name) : LevelShape(Name)
{
    /// <summary>Of one piece, in world units.</summary>
    public abstract int Width { get; }

    public abstract int Height { get; }

    public abstract int TileCount { get; }

    /// <summary>Writes where the middle of each piece lies while the hero is on the one in this column and row.</summary>
    public abstract void PlaceFieldTo((int Column, int Row) center, Span<Vector2> tiles);
}

/// <summary>A field in which the hero may run wherever he likes.</summary>
public sealed record EndlessLevel(string Name) : TileableLevel(Name)
{
    public int Side { get; init; } = 36;

    public override int Width => Side;

    public override int Height => Side;

    public override int TileCount => 9;

    public override StageBoundariesData Boundaries => StageBoundariesData.Unrestricted;

    public override (Vector2 Least, Vector2 Most)? CameraArea(Vector2 seen) => null;

    public override void PlaceFieldTo((int Column, int Row) center, Span<Vector2> tiles)
    {
        for (int i = 0; i < TileCount; i++)
        {
            tiles[i] = new Vector2(Width * (center.Column + (i % 3) - 1), Height * (center.Row + (i / 3) - 1));
        }
    }
}

/// <summary>A lane between two walls that goes on upwards and downwards.</summary>
public sealed record VerticalLevel(string Name) : TileableLevel(Name)
{
    /// <summary>Farther than anybody runs in a night.</summary>
    private const float HalfHeight = 12500;

    /// <summary>From wall to wall.</summary>
    public required int LevelWidth { get; init; }

    public int TileHeight { get; init; } = 36;

    /// <summary>How far the middle of the picture may go from side to side.</summary>
    public float BoundariesWidth { get; init; }

    public override int Width => LevelWidth;

    public override int Height => TileHeight;

    public override int TileCount => 3;

    public override StageBoundariesData Boundaries =>
        StageBoundariesData.Unrestricted with { MinX = -LevelWidth / 2f, MaxX = LevelWidth / 2f };

    public override (Vector2 Least, Vector2 Most)? CameraArea(Vector2 seen)
    {
        var most = new Vector2(BoundariesWidth / 2, HalfHeight);
        return (-most, most);
    }

    public override void PlaceFieldTo((int Column, int Row) center, Span<Vector2> tiles)
    {
        for (int i = 0; i < TileCount; i++)
        {
            tiles[i] = new Vector2(center.Column * Width, Height * (center.Row + i - 1));
        }
    }
}

/// <summary>A room with four walls around the middle of the world.</summary>
public sealed record EnclosedLevel(string Name) : LevelShape(Name)
{
    public required float Width { get; init; }

    public required float Height { get; init; }

    /// <summary>How far the middle of the picture may go; null keeps the picture away from the walls.</summary>
    public Vector2? BoundariesSizes { get; init; }

    public Vector2 CenterOffset { get; init; }

    public override StageBoundariesData Boundaries =>
        new() { MinX = -Width / 2, MaxX = Width / 2, MinY = -Height / 2, MaxY = Height / 2 };

    public override (Vector2 Least, Vector2 Most)? CameraArea(Vector2 seen)
    {
        if (BoundariesSizes is { } own)
        {
            return (-CenterOffset - (own / 2), -CenterOffset + (own / 2));
        }

        // By height over width, which keeps an upright picture far from the side walls.
        var half = new Vector2((Width / 2) - (seen.Y / 2 * seen.Y / seen.X), (Height - seen.Y) / 2);
        half = Vector2.Max(half, Vector2.Zero);
        return (-half, half);
    }
}
