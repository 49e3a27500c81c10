using Brightloom.Engine.Drawing;

namespace Brightloom.Engine.Ui.Text;

/// <summary>One letter with what its tags say. Lengths are shares of the text size, so they hold at any.</summary>
internal struct Letter
{
    public int CodePoint;
    public FontWeight Weight;
    public bool IsSlanted;

    /// <summary>Transparent for the label's own colour.</summary>
    public Color Color;

    public float Advance;

    /// <summary>From the beginning of its line.</summary>
    public float X;

    public readonly bool IsBlank => CodePoint is ' ' or '\n' or '\t';
}
