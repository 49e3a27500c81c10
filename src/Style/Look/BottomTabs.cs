/*
 * Builds a bar along the bottom edge with one tab for each pair of icon and name. BottomTabs
 * creates the PlaceTabs in the order given and hands them to a TabGroup. A tab that is switched
 * rearranges itself in OnSwitched: width, name, icon and badge change there, while Paint adds the
 * coloured ground only while it is on.
 */
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Style.Look;

/// <summary>The places of the lobby at the thumb's end of the screen. The chosen one stands out and shows its name.</summary>
public sealed class BottomTabs : Row
{
    public const float Tall = 196;

    public BottomTabs(params ReadOnlySpan<(string Icon, string Name)> places)
    {
        Width = Length.Fill;
        Height = Tall;
        Anchor = At.Bottom;
        Padding = new Edges(12, 20, 12, 0);
        Solid = true;
        // One array serves both Tabs and Group, so an index means the same place in either.
        var tabs = new PlaceTab[places.Length];
        for (int i = 0; i < places.Length; i++)
        {
            tabs[i] = Attach(new PlaceTab(places[i].Icon, places[i].Name));
        }

        Tabs = tabs;
        Group = new TabGroup(tabs);
    }

    public IReadOnlyList<PlaceTab> Tabs { get; }

    public TabGroup Group { get; }

    protected override void Paint(Painter painter)
    {
        // Each fill covers the lower part of the one before, which leaves a 7 high strip of
        // outline and a 6 high strip of edge. The top 20 stay unpainted, as high as the top
        // padding.
        painter.Fill(new Rect(0, 20, Size.X, Size.Y - 20), Palette.Outline);
        painter.Fill(new Rect(0, 27, Size.X, Size.Y - 27), Palette.PanelEdge);
        painter.Fill(new Rect(0, 33, Size.X, Size.Y - 33), Palette.Panel);
    }
}

/// <summary>One of the <see cref="BottomTabs"/>.</summary>
public sealed class PlaceTab : Toggle
{
    private readonly Image icon;
    private readonly Label name;

    public PlaceTab(string picture, string text)
    {
        Width = Length.Fill;
        Height = Length.Fill;
        Add(new ToggleSound("tab", "tab"));
        // The name starts hidden to match a tab that is off; OnSwitched shows it.
        Content =
        [
            icon = new Icon(picture, 104),
            name = new Label(text, TextRoles.SmallValue) { Anchor = At.Bottom, Margin = new Edges(6, 0, 6, 14), Active = false },
        ];
        // The offset equals the one OnSwitched sets for a tab that is off, so change both
        // together.
        Badge = new Badge { Active = false, Anchor = At.Top, Offset = new Vector2(58, 22) };
        Attach(Marks = new Element { Width = Length.Fill, Height = Length.Fill, Content = [Badge] });
        // The padlock hangs on the icon and so moves and grows with it, while Marks hangs on the
        // tab and keeps its size.
        icon.Attach(Padlock = new Element { Active = false, Content = [new Icon(picture, 104) { Tint = Color.Hex("#3A3068") }, new Icon("Ui/lock", 72)] });
    }

    public Badge Badge { get; }

    /// <summary>Call the player there.</summary>
    public Element Marks { get; }

    /// <summary>Seen while the place is closed.</summary>
    public Element Padlock { get; }

    protected override void Paint(Painter painter)
    {
        if (IsOn)
        {
            // Starts 20 above the tab, across the bar's top padding, so that the colour reaches
            // the bar's upper end.
            painter.Draw(painter.Pictures.Get("Ui/tab"), new Rect(0, -20, Size.X, Size.Y + 20), Palette.ChosenTab);
        }
    }

    protected override void OnSwitched()
    {
        Width = IsOn ? Length.Share(1.45f) : Length.Fill;
        name.Active = IsOn;
        icon.Offset = new Vector2(0, IsOn ? -34 : 0);
        Badge.Offset = IsOn ? new Vector2(76, -14) : new Vector2(58, 22);
        // Only a tab switched on within a scene pops, from 0.8 to 1.2. Otherwise the final scale
        // is set at once.
        if (Scene is not null && IsOn)
        {
            icon.Scale = new Vector2(0.8f);
            icon.ScaleTo(1.2f).For(0.3f).Ease(Engine.Motion.Ease.OutBack).Unscaled();
        }
        else
        {
            icon.Scale = new Vector2(IsOn ? 1.2f : 1);
        }
    }
}
