namespace Brightloom.Vantra.Battle.Rules.Arena;

/// <summary>Makes the rules of a battle keep to the land of its level: tiles, walls and what the camera may show.</summary>
public sealed class LevelBoundsSetter(World world, SeenArea seen)
{
    public void PrepareBounds(LevelShape level)
    {
        seen.Confine(level);
        if (level is TileableLevel tiles)
        {
            world.Systems.Get<CalculatePlayerTileSystem>().Init(new Vector2(tiles.Width, tiles.Height));
        }

        var walls = world.Systems.Get<SetUpLevelBorderSystem>();
        Vector2 size = level.Boundaries.Size;
        walls.InitWidth(size.X);
        walls.InitHeight(size.Y);
        walls.Activate();
    }
}
