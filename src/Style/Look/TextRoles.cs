namespace Brightloom.Vantra.Style.Look;

/// <summary>Every text of the interface has one of these roles; nothing else decides about size and weight.</summary>
public static class TextRoles
{
    /// <summary>The one big word of a moment: "Victory".</summary>
    public static readonly TextStyle Title = Outlined(92, 9, 7);

    /// <summary>The name of a window or a section.</summary>
    public static readonly TextStyle Heading = Outlined(56, 7, 5);

    /// <summary>What a button does.</summary>
    public static readonly TextStyle Button = Outlined(48, 6, 4);

    /// <summary>Numbers that count: prices, amounts, levels.</summary>
    public static readonly TextStyle Value = Outlined(40, 6, 3);

    public static readonly TextStyle SmallValue = Outlined(32, 5, 2);

    /// <summary>The name of a thing in a row or a cell.</summary>
    public static readonly TextStyle Name = new(40, FontWeight.Bold, Palette.Text);

    /// <summary>Sentences.</summary>
    public static readonly TextStyle Body = new(34, FontWeight.Regular, Palette.SoftText);

    /// <summary>What can be left unread.</summary>
    public static readonly TextStyle Note = new(30, FontWeight.Bold, Palette.SoftText);

    private static TextStyle Outlined(float size, float outline, float drop) =>
        new(size, FontWeight.Heavy, Palette.Text, outline, Palette.Outline, drop);
}
