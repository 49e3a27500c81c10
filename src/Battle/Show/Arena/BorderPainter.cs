using Brightloom.Engine.Drawing;
using Brightloom.Engine.Scenes;
using Brightloom.Vantra.Battle.Content;

namespace Brightloom.Vantra.Battle.Show.Arena;

/// <summary>The padded walls of a level, and the padding behind them, which hides whoever is there.</summary>
public sealed class BorderPainter(Camera camera, Lantern lantern, Night night, IPictures pictures) : Component, IPainted
{
    /// <summary>Of one piece of wall, in world units.</summary>
    private const float Length = 2;
    private const float Thickness = 1.25f;
    private const float PostSize = 1.9f;

    /// <summary>Who presses against a wall covers some ground beyond the land: with his sides, and with his head and feet.</summary>
    private static readonly Vector2 Overlap = new(0.5f, 0.5f);

    /// <summary>Of one piece of the padding, in world units.</summary>
    private const float PadSize = 5;

    private readonly SpriteBatch batch = new();
    private readonly Picture wall = pictures.Get("Arena/wall");
    private readonly Picture post = pictures.Get("Arena/wall-post");
    private readonly Picture pad = pictures.Get("Arena/beyond");
    private readonly Color tint = Color.Hex(night.Look.Ink);
    private readonly Color padTint = Color.Mix(night.Look.Night, Color.Hex(night.Look.Ink), 0.16f);

    // Above the creatures, as some fly over walls.
    public int Layer => 1;

    public void Paint(DrawList list)
    {
        StageBoundariesData land = night.Land.Boundaries;
        Vector2 least = new Vector2(land.MinX, land.MinY) - Overlap, most = new Vector2(land.MaxX, land.MaxY) + Overlap;
        Vector2 low = camera.Position - (camera.Seen / 2), high = camera.Position + (camera.Seen / 2);

        // Those above and below reach over the corners.
        Pad(list, least.X - Thickness, -Vector2.UnitX);
        Pad(list, most.X + Thickness, Vector2.UnitX);
        Pad(list, least.Y - Thickness, -Vector2.UnitY);
        Pad(list, most.Y + Thickness, Vector2.UnitY);

        batch.Clear();
        Vector2 first = Vector2.Max(low, least), last = Vector2.Min(high, most);
        if (low.X < least.X)
        {
            Raise(least.X, -Vector2.UnitX, first.Y, last.Y);
        }

        if (high.X > most.X)
        {
            Raise(most.X, Vector2.UnitX, first.Y, last.Y);
        }

        if (low.Y < least.Y)
        {
            Raise(least.Y, -Vector2.UnitY, first.X, last.X);
        }

        if (high.Y > most.Y)
        {
            Raise(most.Y, Vector2.UnitY, first.X, last.X);
        }

        if (land.Size.Y < float.PositiveInfinity)
        {
            Vector2 middle = (least + most) / 2, corner = ((most - least) + new Vector2(Thickness)) / 2;
            Add(post, middle + corner, new Vector2(PostSize), 0);
            Add(post, middle - corner, new Vector2(PostSize), 0);
            Add(post, middle + (corner * new Vector2(1, -1)), new Vector2(PostSize), 0);
            Add(post, middle + (corner * new Vector2(-1, 1)), new Vector2(PostSize), 0);
        }

        batch.Paint(list, camera);
    }

    /// <summary>Lays padding from a wall to the edge of the picture.</summary>
    /// <param name="edge">Where its outer side stands.</param>
    /// <param name="outwards">To the other side.</param>
    private void Pad(DrawList list, float edge, Vector2 outwards)
    {
        Vector2 low = camera.Position - (camera.Seen / 2), high = camera.Position + (camera.Seen / 2);
        bool isUpright = outwards.X != 0;
        (float from, float to) = isUpright ? (low.Y, high.Y) : (low.X, high.X);
        float depth = Vector2.Dot((outwards.X + outwards.Y > 0 ? high : low) - new Vector2(edge), outwards);
        for (int row = 0; row * PadSize < depth; row++)
        {
            for (int piece = (int)MathF.Floor(from / PadSize); piece * PadSize < to; piece++)
            {
                float away = edge + (Vector2.Dot(outwards, Vector2.One) * (row + 0.5f) * PadSize), along = (piece + 0.5f) * PadSize;
                Vector2 middle = isUpright ? new(away, along) : new(along, away);
                Vector2 corner = camera.ToScreen(middle + new Vector2(-PadSize, PadSize) / 2), end = camera.ToScreen(middle + new Vector2(PadSize, -PadSize) / 2);
                list.Add(pad, new Rect(corner.X, corner.Y, end.X - corner.X, end.Y - corner.Y), Matrix3x2.Identity, padTint);
            }
        }
    }

    /// <param name="edge">Where its inner side stands.</param>
    /// <param name="outwards">To the other side.</param>
    private void Raise(float edge, Vector2 outwards, float from, float to)
    {
        bool isUpright = outwards.X != 0;
        for (int piece = (int)MathF.Floor(from / Length); piece * Length < to; piece++)
        {
            float along = (piece + 0.5f) * Length;
            Vector2 inner = isUpright ? new(edge, along) : new(along, edge);
            Add(wall, inner + (outwards * Thickness / 2), new Vector2(Length, Thickness), outwards.Angle() - (MathF.PI / 2));
        }
    }

    private void Add(Picture picture, Vector2 place, Vector2 size, float angle) =>
        batch.Add(new Sprite { Picture = picture, Position = place, Size = size, Angle = angle, Tint = lantern.Light(tint, place) });
}
