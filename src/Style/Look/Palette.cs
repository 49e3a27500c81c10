namespace Brightloom.Vantra.Style.Look;

/// <summary>The colours of the game's interface, by what they mean.</summary>
public static class Palette
{
    public static readonly Color Outline = Color.Hex("#1B1430");
    public static readonly Color Night = Color.Hex("#14102B");
    public static readonly Color Dusk = Color.Hex("#221B47");
    public static readonly Color Panel = Color.Hex("#2B2455");
    public static readonly Color PanelEdge = Color.Hex("#4A3F8C");

    /// <summary>Sunk into a panel: the ground of a drawing or a list.</summary>
    public static readonly Color Well = Color.Hex("#191338");

    /// <summary>Lies on a panel: rows of a list.</summary>
    public static readonly Color Raised = Color.Hex("#40367C");

    public static readonly Color ChosenTab = Color.Hex("#8577E8");
    public static readonly Color LanternLight = Color.Hex("#FFB45B");
    public static readonly Color Text = Color.Hex("#FFF8E7");
    public static readonly Color SoftText = Color.Hex("#B9AFE6");
    public static readonly Color Gold = Color.Hex("#FFC93C");
    public static readonly Color Gem = Color.Hex("#47E5FF");
    public static readonly Color Good = Color.Hex("#8BD450");
    public static readonly Color Danger = Color.Hex("#FF3B5C");
    public static readonly Color Disabled = Color.Hex("#6A6290");

    private static readonly Color[] Grades =
    [
        Color.Hex("#B8B8C8"),
        Color.Hex("#6BCB5A"),
        Color.Hex("#4AA3F0"),
        Color.Hex("#A95BEF"),
        Color.Hex("#F5A623"),
        Color.Hex("#F2545B"),
    ];

    /// <summary>The colour of a grade, 0 for the lowest.</summary>
    public static Color Grade(int grade) => Grades[Math.Clamp(grade, 0, Grades.Length - 1)];
}
