using Brightloom.Engine.Scenes;

namespace Brightloom.Vantra.Battle.Show.Arena;

/// <summary>Where the pieces of the ground lie: always around the hero, so that a few of them are land without end.</summary>
public sealed class Field : Component
{
    private readonly CalculatePlayerTileSystem tracker;
    private readonly TileableLevel? level;
    private readonly Vector2[] tiles;

    public Field(LevelShape level, CalculatePlayerTileSystem tracker)
    {
        this.tracker = tracker;
        this.level = level as TileableLevel;
        TileSize = this.level is { } repeated ? new Vector2(repeated.Width, repeated.Height) : level.Boundaries.Size;
        tiles = new Vector2[this.level?.TileCount ?? 1];
        PlaceFieldTo(0, 0);
    }

    public Vector2 TileSize { get; }

    /// <summary>The middle of each piece; all look the same.</summary>
    public ReadOnlySpan<Vector2> Tiles => tiles;

    protected override void OnEnabled() => tracker.TileChanged += PlaceFieldTo;

    protected override void OnDisabled() => tracker.TileChanged -= PlaceFieldTo;

    private void PlaceFieldTo(int column, int row) => level?.PlaceFieldTo((column, row), tiles);
}
