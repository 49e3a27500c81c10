using System.Numerics;

namespace Brightloom.Vantra.Tools.Screens.Texts;

/// <summary>Where a text usually stands: the first words of its key tell.</summary>
/// <param name="Room">In the narrowest place that is common for it.</param>
internal sealed record TextPlace(TextStyle Style, Vector2 Room, bool Wraps = false)
{
    /// <summary>Labels make a long text smaller; below this share of its size it looks like a mistake.</summary>
    private const float LeastShare = 0.8f;

    private static readonly TextPlace Button = new(TextRoles.Button, new Vector2(340, 80));
    private static readonly TextPlace Heading = new(TextRoles.Heading, new Vector2(640, 90));
    private static readonly TextPlace Name = new(TextRoles.Name, new Vector2(420, 70));
    private static readonly TextPlace Unit = new(TextRoles.SmallValue, new Vector2(60, 50));
    private static readonly TextPlace SkillName = new(TextRoles.Name, new Vector2(480, 60));
    private static readonly TextPlace SkillDescription = new(TextRoles.Body, new Vector2(640, 130), Wraps: true);
    private static readonly TextPlace Sentence = new(TextRoles.Body, new Vector2(820, 260), Wraps: true);

    public static TextPlace Of(string key) =>
        key.EndsWith(".header", StringComparison.Ordinal) ? Heading
        : key.Split('.', '_')[0] switch
        {
            "button" => Button,
            "name" => Name,
            "skill" => key.EndsWith(".name", StringComparison.Ordinal) ? SkillName : SkillDescription,
            "timer" => Unit,
            _ => Sentence,
        };

    /// <param name="measure">Any label on the canvas; it is changed.</param>
    public bool Holds(string text, Label measure)
    {
        measure.Text = text;
        measure.Style = Style with { Size = Style.Size * LeastShare };
        measure.Wraps = Wraps;
        measure.Shrinks = false;
        Vector2 needed = measure.Measure(Room);
        return needed.X <= Room.X && needed.Y <= Room.Y;
    }
}
