using System.Numerics;
using Brightloom.Engine.Maths;

namespace Brightloom.Engine.Drawing;

/// <summary>
/// One drawn picture. Its place in the textures changes when the window's pixel density does, so keep the picture, never
/// its coordinates.
/// </summary>
public sealed class Picture(string name, Vector2 size)
{
    public string Name { get; } = name;

    /// <summary>Size in design units: the view box of the file.</summary>
    public Vector2 Size { get; } = size;

    /// <summary>Widths of the borders that keep their size when the picture is stretched: left, top, right, bottom; all 0 for a plain picture.</summary>
    public Vector4 Slice { get; init; }

    /// <summary>The texture that holds it; null while there is no window to draw on.</summary>
    public TexturePage? Page { get; private set; }

    /// <summary>Its part of the page, from 0 to 1.</summary>
    public Rect Uv { get; private set; }

    /// <summary>For whoever fills the textures: where the picture stands from now on.</summary>
    public void Place(TexturePage page, Rect uv)
    {
        Page = page;
        Uv = uv;
    }

    public override string ToString() => $"{Name} ({Size.X} x {Size.Y})";
}
