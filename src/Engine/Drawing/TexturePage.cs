namespace Brightloom.Engine.Drawing;

/// <summary>One large texture that holds many pictures and glyphs. The platform derives its own from it.</summary>
public abstract class TexturePage(int width, int height)
{
    public int Width { get; } = width;

    public int Height { get; } = height;
}
