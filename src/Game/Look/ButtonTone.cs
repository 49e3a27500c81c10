using Brightloom.Engine.Drawing;

namespace Brightloom.Vantra.Look;

/// <summary>What a button's colour tells the player.</summary>
/// <param name="Lip">The darker side below the face.</param>
public readonly record struct ButtonTone(Color Face, Color Lip)
{
    /// <summary>The one thing to do on this screen; never two of them.</summary>
    public static readonly ButtonTone Call = new(Palette.Gold, Color.Hex("#C97A06"));

    public static readonly ButtonTone Yes = new(Color.Hex("#7FD14A"), Color.Hex("#3F8F2B"));

    public static readonly ButtonTone Plain = new(Color.Hex("#7C86F0"), Color.Hex("#4A4FB5"));

    public static readonly ButtonTone No = new(Color.Hex("#FF6B7E"), Color.Hex("#B92B4B"));

    public static readonly ButtonTone Off = new(Color.Hex("#7A739E"), Color.Hex("#4D4670"));
}
