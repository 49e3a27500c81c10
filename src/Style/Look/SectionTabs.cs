/*
 * Lays out one toggle per name in a row of equal settings and joins them in a TabGroup, through
 * which the page works with them. Each tab shows its state twice: Paint picks the block's colour
 * from IsOn at every drawing, while the label's style is changed only in OnSwitched.
 */
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Style.Look;

/// <summary>The parts of one page, side by side above it.</summary>
public sealed class SectionTabs : Row
{
    public SectionTabs(params ReadOnlySpan<string> names)
        : base(10)
    {
        Width = Length.Fill;
        Height = 104;
        var tabs = new SectionTab[names.Length];
        for (int i = 0; i < names.Length; i++)
        {
            tabs[i] = Attach(new SectionTab(names[i]));
        }

        // Made last, since it needs the filled array; the tabs stand in the order of the names.
        Group = new TabGroup(tabs);
    }

    public TabGroup Group { get; }
}

/// <summary>One of the <see cref="SectionTabs"/>.</summary>
public sealed class SectionTab : Toggle
{
    private static readonly TextStyle Off = TextRoles.Name with { Color = Palette.SoftText };

    private readonly Label label;

    public SectionTab(string text)
    {
        Width = Length.Fill;
        Height = Length.Fill;
        Add(new ToggleSound("tab", "tab"));
        Padding = new Edges(16, 0, 16, 4);
        // Starts in the style for off, and changes only once OnSwitched runs.
        Attach(label = new Label(text, Off));
    }

    protected override void Paint(Painter painter)
    {
        var whole = new Rect(0, 0, Size.X, Size.Y);
        Picture block = painter.Pictures.Get("Ui/block");
        painter.Draw(block, whole, Palette.Outline);
        // Being on wins over hovering; the outline stays visible as a rim of 6.
        painter.Draw(block, whole.Shrink(6), IsOn ? Palette.ChosenTab : IsHovered ? Palette.Raised : Palette.Panel);
    }

    protected override void OnSwitched() => label.Style = IsOn ? TextRoles.Value : Off;
}
