namespace Brightloom.Vantra.Battle.Rules.Arena;

/// <summary>On which piece of a repeated ground the hero is.</summary>
public struct PlayerTile
{
    public int X;
    public int Y;
}

/// <summary>Follows the hero from tile to tile, so that the ground can be laid anew around him.</summary>
public sealed class CalculatePlayerTileSystem(World world) : EntitySystem(world, world.With<PlayerTile, PlayerData>())
{
    private readonly Components<PlayerTile> tiles = world.Of<PlayerTile>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();
    private Vector2 bounds;

    /// <summary>Column and row of the tile that the hero has come to.</summary>
    public event Action<int, int>? TileChanged;

    /// <param name="size">Of one tile; without it there are none.</param>
    public void Init(Vector2 size) => bounds = size;

    protected override void OnUpdate()
    {
        if (bounds == Vector2.Zero)
        {
            return;
        }

        foreach (EntityRow hero in Entities)
        {
            Vector2 place = (players[hero].Position - (bounds / 2)) / bounds;
            (int column, int row) = ((int)MathF.Ceiling(place.X), (int)MathF.Ceiling(place.Y));
            ref PlayerTile tile = ref tiles[hero];
            if (column != tile.X || row != tile.Y)
            {
                tile = new PlayerTile { X = column, Y = row };
                TileChanged.Raise(column, row);
            }
        }
    }
}
