using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Maths;

namespace Brightloom.Engine.Ui.Painting;

/// <summary>
/// Paints a tree of elements into a draw list. Each element draws in its own units; motion, opacity and clips of all that
/// is above it are applied here.
/// </summary>
public sealed class Painter(DrawList list, IPictures pictures, IGlyphs glyphs)
{
    // Badges and shadows stick out of their element a little, so it is painted until it is well out of sight.
    private const float Overhang = 48;
    private readonly OnceLog log = new();
    private Matrix3x2 toPixels;
    private float opacity = 1;
    private Picture? solid;
    private Rect? cut;

    public IPictures Pictures { get; } = pictures;

    public IGlyphs Glyphs { get; } = glyphs;

    /// <summary>Pixels for one design unit, before any motion.</summary>
    public float Density { get; private set; } = 1;

    public void Begin(float density)
    {
        Density = density;
        toPixels = Matrix3x2.CreateScale(density);
        opacity = 1;
        list.Clip = null;
    }

    /// <summary>An element with all below it, at its place within what is being painted.</summary>
    public void Paint(Element element)
    {
        if (element is { Active: true, Exists: true, RaisedBy: null, Opacity: > 0 })
        {
            Paint(element, element.ToParent * toPixels);
        }
    }

    /// <summary>An element out of its order, at its own place on its canvas.</summary>
    public void PaintRaised(Element element)
    {
        if (element is { IsActive: true, Opacity: > 0 })
        {
            Paint(element, element.ToCanvas() * Matrix3x2.CreateScale(Density));
        }
    }

    /// <summary>A picture stretched over a rectangle; its sliced borders keep their size.</summary>
    public void Draw(Picture picture, Rect target, Color tint, float borderScale = 1)
    {
        tint = tint.Fade(opacity);
        if (picture.Slice == Vector4.Zero)
        {
            Add(picture, picture.Uv, target, tint);
        }
        else
        {
            DrawSliced(picture, target, tint, borderScale);
        }
    }

    /// <summary>The same picture, but only what lies within <paramref name="shown"/>.</summary>
    public void Draw(Picture picture, Rect target, Color tint, float borderScale, Rect shown)
    {
        cut = shown;
        Draw(picture, target, tint, borderScale);
        cut = null;
    }

    /// <summary>One plain colour.</summary>
    public void Fill(Rect target, Color color)
    {
        solid ??= Pictures.Get("Ui/solid");
        var middle = new Rect(solid.Uv.Center.X, solid.Uv.Center.Y, 0, 0);
        list.Add(solid, middle, target, toPixels, color.Fade(opacity));
    }

    /// <summary>One letter with its pen at a place of the element; sharp wherever the element isn't scaled or turned.</summary>
    public void Draw(in Glyph glyph, Vector2 pen, Color tint, float slant = 0)
    {
        if (glyph.Picture is null)
        {
            return;
        }

        Matrix3x2 place = toPixels;
        if (toPixels.M12 == 0 && toPixels.M21 == 0 && MathF.Abs(toPixels.M11 - Density) < 0.001f && MathF.Abs(toPixels.M22 - Density) < 0.001f)
        {
            Vector2 pixel = Vector2.Transform(pen, toPixels);
            place = Matrix3x2.CreateTranslation(MathF.Round(pixel.X), MathF.Round(pixel.Y));
        }
        else
        {
            place = Matrix3x2.CreateScale(1 / Density) * Matrix3x2.CreateTranslation(pen) * toPixels;
        }

        if (slant != 0)
        {
            place = new Matrix3x2(1, 0, -slant, 1, 0, 0) * place;
        }

        var target = new Rect(glyph.Offset.X, glyph.Offset.Y, glyph.PixelSize.X, glyph.PixelSize.Y);
        list.Add(glyph.Picture, target, place, tint.Fade(opacity));
    }

    private void Paint(Element element, Matrix3x2 place)
    {
        Rect? clip = list.Clip;
        if (clip is { } seen || element.Clips)
        {
            Rect bounds = Transforming.Bounds(new Rect(0, 0, element.Size.X, element.Size.Y), place);
            if (clip is { } window && bounds.Shrink(-Overhang * Density).Intersect(window).IsEmpty)
            {
                return;
            }

            if (element.Clips)
            {
                list.Clip = clip is { } outer ? bounds.Intersect(outer) : bounds;
            }
        }

        (Matrix3x2 above, float aboveOpacity) = (toPixels, opacity);
        toPixels = place;
        opacity *= element.Opacity;
        try
        {
            element.Paint(this);
        }
        catch (Exception exception)
        {
            log.Exception(exception, $"Painting {element}");
        }

        for (int i = 0; i < element.Children.Count; i++)
        {
            if (element.Children[i] is Element child)
            {
                Paint(child);
            }
        }

        toPixels = above;
        opacity = aboveOpacity;
        list.Clip = clip;
    }

    private void DrawSliced(Picture picture, Rect target, Color tint, float borderScale)
    {
        // Borders that don't fit are made smaller together, so that corners keep their shape.
        Vector4 slice = picture.Slice * borderScale;
        float fit = Math.Min(1, Math.Min(target.Width / Math.Max(slice.X + slice.Z, 0.001f), target.Height / Math.Max(slice.Y + slice.W, 0.001f)));
        slice *= fit;
        Vector4 share = picture.Slice / new Vector4(picture.Size, picture.Size.X, picture.Size.Y);
        Rect uv = picture.Uv;
        Span<float> x = [target.X, target.X + slice.X, target.Right - slice.Z, target.Right];
        Span<float> y = [target.Y, target.Y + slice.Y, target.Bottom - slice.W, target.Bottom];
        Span<float> u = [uv.X, uv.X + (uv.Width * share.X), uv.Right - (uv.Width * share.Z), uv.Right];
        Span<float> v = [uv.Y, uv.Y + (uv.Height * share.Y), uv.Bottom - (uv.Height * share.W), uv.Bottom];
        for (int row = 0; row < 3; row++)
        {
            for (int column = 0; column < 3; column++)
            {
                var part = new Rect(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]);
                if (!part.IsEmpty)
                {
                    Add(picture, new Rect(u[column], v[row], u[column + 1] - u[column], v[row + 1] - v[row]), part, tint);
                }
            }
        }
    }

    private void Add(Picture picture, Rect uv, Rect target, Color tint)
    {
        if (cut is { } shown)
        {
            Rect rest = target.Intersect(shown);
            if (rest.IsEmpty)
            {
                return;
            }

            Vector2 perUnit = uv.Size / target.Size;
            Vector2 corner = uv.Position + ((rest.Position - target.Position) * perUnit);
            uv = new Rect(corner.X, corner.Y, rest.Width * perUnit.X, rest.Height * perUnit.Y);
            target = rest;
        }

        list.Add(picture, uv, target, toPixels, tint);
    }
}
