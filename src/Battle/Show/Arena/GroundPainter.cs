using System.Runtime.InteropServices;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Scenes;
using Brightloom.Vantra.Battle.Content;

namespace Brightloom.Vantra.Battle.Show.Arena;

/// <summary>
/// The cloth on which the fight happens, with what is sewn on it and lies about, in the light of the lantern. Nothing of it
/// has an outline: that means alive, or to be collected.
/// </summary>
public sealed class GroundPainter : Component, IPainted
{
    /// <summary>Of one piece of cloth, in world units.</summary>
    private const float ClothWidth = 6;

    /// <summary>One thing at most lies in each square of this side, and in some none.</summary>
    private const float Cell = 3.6f;
    private const float Filled = 0.6f;

    /// <summary>Of a picture of marks, in world units.</summary>
    private const float MarkSize = 2.6f;
    private const float MarkOpacity = 0.3f;

    /// <summary>The first pictures for sewing are patches, which lie crosswise and are larger.</summary>
    private const int Patches = 2;

    /// <summary>Seams that cross a piece of ground in each direction, and the length of their picture.</summary>
    private const int Seams = 2;
    private const float SeamLength = 2.6f;

    private readonly Camera camera;
    private readonly Field field;
    private readonly Picture cloth;
    private readonly Color ink;
    private readonly List<Sprite> marks = [];
    private readonly SpriteBatch batch = new();

    public GroundPainter(Camera camera, Field field, NightLook look, IPictures pictures)
    {
        this.camera = camera;
        this.field = field;
        cloth = pictures.Get("Arena/" + look.Cloth);
        ink = Color.Hex(look.Ink).Fade(MarkOpacity);
        var rng = new Rng(look.Seed);
        Sew(pictures.Get("Arena/seam"), ref rng);
        Scatter(pictures.Frames("Arena/marks-sewing"), pictures.Frames("Arena/marks-" + look.Cloth), ref rng);
    }

    public int Layer => -1;

    public void Paint(DrawList list)
    {
        PaintCloth(list);
        batch.Clear();
        Vector2 reach = (camera.Seen / 2) + new Vector2(MarkSize);
        foreach (Vector2 tile in field.Tiles)
        {
            foreach (ref readonly Sprite mark in CollectionsMarshal.AsSpan(marks))
            {
                Vector2 place = tile + mark.Position;
                Vector2 distance = Vector2.Abs(place - camera.Position);
                if (distance.X < reach.X && distance.Y < reach.Y)
                {
                    batch.Add(mark with { Position = place });
                }
            }
        }

        batch.Paint(list, camera);
    }

    /// <summary>Long seams from edge to edge, where they go on in the next piece.</summary>
    private void Sew(Picture seam, ref Rng rng)
    {
        for (int i = 0; i < 2 * Seams; i++)
        {
            bool isUpright = i % 2 == 1;
            (float along, float across) = isUpright ? (field.TileSize.Y, field.TileSize.X) : (field.TileSize.X, field.TileSize.Y);
            int count = (int)MathF.Round(along / SeamLength);
            float length = along / count, side = ((i / 2) + rng.NextFloat(0.2f, 0.8f) - (Seams / 2f)) * across / Seams;
            for (int part = 0; part < count; part++)
            {
                var place = new Vector2(((part + 0.5f) * length) - (along / 2), side);
                marks.Add(new Sprite
                {
                    Picture = seam,
                    Position = isUpright ? new Vector2(place.Y, place.X) : place,
                    Size = new Vector2(length, length * seam.Size.Y / seam.Size.X),
                    Angle = isUpright ? -MathF.PI / 2 : 0,
                    Tint = ink,
                });
            }
        }
    }

    private void Scatter(Picture[] sewing, Picture[] own, ref Rng rng)
    {
        Vector2 size = field.TileSize;
        (int columns, int rows) = ((int)(size.X / Cell), (int)(size.Y / Cell));
        var cell = new Vector2(size.X / columns, size.Y / rows);
        for (int i = 0; i < columns * rows; i++)
        {
            if (rng.NextFloat() > Filled)
            {
                continue;
            }

            bool isOwn = rng.NextFloat() < 0.45f;
            int kind = rng.NextInt(0, isOwn ? own.Length : sewing.Length);
            bool isPatch = !isOwn && kind < Patches;
            var corner = new Vector2(i % columns, i / columns);
            marks.Add(new Sprite
            {
                Picture = isOwn ? own[kind] : sewing[kind],
                Position = ((corner + new Vector2(rng.NextFloat(0.2f, 0.8f), rng.NextFloat(0.2f, 0.8f))) * cell) - (size / 2),
                Size = new Vector2(MarkSize * (isPatch ? rng.NextFloat(0.9f, 1.3f) : rng.NextFloat(0.6f, 0.85f))),
                Angle = isPatch ? rng.NextFloat(-0.8f, 0.8f) : rng.NextFloat(-0.5f, 0.5f),
                Tint = ink,
            });
        }
    }

    private void PaintCloth(DrawList list)
    {
        Matrix3x2 view = camera.View;
        Vector2 reach = camera.Seen / 2;
        int left = Piece(camera.Position.X - reach.X), right = Piece(camera.Position.X + reach.X);
        int bottom = Piece(camera.Position.Y - reach.Y), top = Piece(camera.Position.Y + reach.Y);
        for (int y = bottom; y <= top; y++)
        {
            for (int x = left; x <= right; x++)
            {
                // From edge to edge, each computed like that of the neighbour, so that no gap opens between them.
                var upperLeft = Vector2.Transform(new Vector2(x, y + 1) * ClothWidth, view);
                var lowerRight = Vector2.Transform(new Vector2(x + 1, y) * ClothWidth, view);
                Vector2 size = lowerRight - upperLeft;
                list.Add(cloth, new Rect(upperLeft.X, upperLeft.Y, size.X, size.Y), Matrix3x2.Identity, Color.White);
            }
        }
    }

    private static int Piece(float place) => (int)MathF.Floor(place / ClothWidth);
}
