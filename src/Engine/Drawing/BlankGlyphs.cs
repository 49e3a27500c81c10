namespace Brightloom.Engine.Drawing;

/// <summary>A font of invisible letters, each half as wide as high: for games and tests that nobody looks at.</summary>
public sealed class BlankGlyphs : IGlyphs
{
    public float Ascent => 0.8f;

    public float LineHeight => 1.2f;

    public float Advance(int codePoint, FontWeight weight) => 0.5f;

    public Glyph Get(int codePoint, FontWeight weight, float pixelSize, float outline = 0) => default;
}
