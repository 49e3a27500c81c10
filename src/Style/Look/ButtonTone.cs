namespace Brightloom.Vantra.Look;

/// <summary>What a button's colour tells the player.</summary>
/// <param name="Lip">The darker side below the face.</param>
public readonly record struct ButtonTone(Color Face, Color Lip)
{
    /// <summary>The one thing to do on this screen; never two of them.</summary>
    public static readonly ButtonTone Call = new(Palette.Gold, Color.Hex("#C97A06"));

    public static readonly ButtonTone Yes = new(Color.Hex("#6CC644"), Color.Hex("#37862A"));

    public static readonly ButtonTone Plain = new(Color.Hex("#6E7AEE"), Color.Hex("#4347B0"));

    public static readonly ButtonTone No = new(Color.Hex("#F2596D"), Color.Hex("#B92B4B"));

    public static readonly ButtonTone Off = new(Color.Hex("#7A739E"), Color.Hex("#4D4670"));
}
