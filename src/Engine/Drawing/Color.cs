using System.Globalization;
using System.Runtime.InteropServices;

namespace Brightloom.Engine.Drawing;

/// <summary>
/// A colour with straight (not premultiplied) opacity, four bytes in the order the GPU reads them.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Color(byte R, byte G, byte B, byte A = 255)
{
    public static readonly Color White = new(255, 255, 255);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Transparent = new(0, 0, 0, 0);

    /// <summary>From "#RRGGBB" or "#RRGGBBAA".</summary>
    public static Color Hex(string text) =>
        TryParseHex(text, out Color color)
            ? color
            : throw new FormatException($"\"{text}\" is no colour: write #RRGGBB or #RRGGBBAA.");

    public static bool TryParseHex(ReadOnlySpan<char> text, out Color color)
    {
        color = White;
        if (text.Length is not (7 or 9) || text[0] != '#'
            || !uint.TryParse(text[1..], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint value))
        {
            return false;
        }

        if (text.Length == 7)
        {
            value = (value << 8) | 255;
        }

        color = new Color((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
        return true;
    }

    /// <summary>The same colour at a part of its opacity.</summary>
    public Color Fade(float opacity) => this with { A = (byte)Math.Clamp((A * opacity) + 0.5f, 0, 255) };

    public static Color Mix(Color from, Color to, float share) => new(
        Mix(from.R, to.R, share),
        Mix(from.G, to.G, share),
        Mix(from.B, to.B, share),
        Mix(from.A, to.A, share));

    /// <summary>The colour that one has in the light of the other.</summary>
    public static Color operator *(Color a, Color b) => new(Multiply(a.R, b.R), Multiply(a.G, b.G), Multiply(a.B, b.B), Multiply(a.A, b.A));

    public override string ToString() => $"#{R:X2}{G:X2}{B:X2}{A:X2}";

    private static byte Multiply(byte a, byte b) => (byte)(((a * b) + 127) / 255);

    private static byte Mix(byte from, byte to, float share) => (byte)Math.Clamp(from + ((to - from) * share) + 0.5f, 0, 255);
}
