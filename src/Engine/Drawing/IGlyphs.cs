using System.Numerics;

namespace Brightloom.Engine.Drawing;

public enum FontWeight
{
    Regular,
    Bold,
    Heavy,
}

/// <summary>
/// One drawn letter: put the picture's upper left corner at pen + offset, in pixels, with the pen on the base line. No
/// picture for a blank. Ask for it in every painting: its pixels may have made room for others by the next.
/// </summary>
public readonly record struct Glyph(Picture? Picture, Vector2 Offset, Vector2 PixelSize);

/// <summary>
/// The game's font. Widths are shares of the text size, so that a text is laid out alike at any pixel density and
/// without a window; the drawn letters come for one exact pixel size.
/// </summary>
public interface IGlyphs
{
    /// <summary>From the top of a line to its base line, as a share of the text size.</summary>
    float Ascent { get; }

    /// <summary>From one base line to the next, as a share of the text size.</summary>
    float LineHeight { get; }

    /// <summary>How far the pen moves after the letter, as a share of the text size.</summary>
    float Advance(int codePoint, FontWeight weight);

    /// <summary>
    /// The letter at <paramref name="pixelSize"/>. With an outline of more than 0 pixels this is the widened letter
    /// that is drawn below the plain one in the outline's colour.
    /// </summary>
    Glyph Get(int codePoint, FontWeight weight, float pixelSize, float outline = 0);
}
