using System.Numerics;
using Brightloom.Engine.Maths;

namespace Brightloom.Engine.Drawing;

/// <summary>
/// Collects the sprites of one picture of the world and paints them from back to front; equal depths keep the order in
/// which they were added. For the interface use the <see cref="DrawList"/> itself.
/// </summary>
public sealed class SpriteBatch
{
    private readonly DepthSorter sorter = new();
    private Sprite[] sprites = new Sprite[1024];

    public int Count { get; private set; }

    public void Clear() => Count = 0;

    public void Add(in Sprite sprite)
    {
        if (Count == sprites.Length)
        {
            Array.Resize(ref sprites, Count * 2);
        }

        sprites[Count++] = sprite;
    }

    /// <summary>Paints what was added since <see cref="Clear"/>, as the camera sees it.</summary>
    public void Paint(DrawList list, Camera camera)
    {
        ReadOnlySpan<int> order = sorter.BackToFront(sprites.AsSpan(0, Count));
        float scale = camera.PixelsPerUnit;
        Vector2 origin = camera.ToScreen(Vector2.Zero);
        int from = 0;
        while (from < order.Length)
        {
            TexturePage? page = sprites[order[from]].Picture.Page;
            int to = from + 1;
            while (to < order.Length && ReferenceEquals(sprites[order[to]].Picture.Page, page))
            {
                to++;
            }

            if (page is not null)
            {
                Write(list.Add(page, to - from), order[from..to], origin, scale);
            }

            from = to;
        }
    }

    private void Write(Span<Vertex> corners, ReadOnlySpan<int> order, Vector2 origin, float scale)
    {
        for (int i = 0; i < order.Length; i++)
        {
            ref readonly Sprite sprite = ref sprites[order[i]];
            var center = new Vector2(origin.X + (sprite.Position.X * scale), origin.Y - (sprite.Position.Y * scale));
            (float sin, float cos) = sprite.Angle == 0 ? (0f, 1f) : MathF.SinCos(sprite.Angle);
            Vector2 half = sprite.Size * (scale / 2);

            // The screen has Y down, so a turn to the left in the world is one to the right here.
            var right = new Vector2(half.X * cos, -half.X * sin);
            var down = new Vector2(half.Y * sin, half.Y * cos);
            Rect uv = sprite.Picture.Uv;
            Span<Vertex> quad = corners.Slice(i * 4, 4);
            Set(ref quad[0], center - right - down, uv.X, uv.Y, sprite);
            Set(ref quad[1], center + right - down, uv.Right, uv.Y, sprite);
            Set(ref quad[2], center + right + down, uv.Right, uv.Bottom, sprite);
            Set(ref quad[3], center - right + down, uv.X, uv.Bottom, sprite);
        }
    }

    private static void Set(ref Vertex corner, Vector2 position, float u, float v, in Sprite sprite)
    {
        corner.Position = position;
        corner.Uv = new Vector2(u, v);
        corner.Tint = sprite.Tint;
        corner.Flash = sprite.Flash;
    }
}
