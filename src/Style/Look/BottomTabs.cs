namespace Brightloom.Vantra.Look;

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
        painter.Fill(new Rect(0, 20, Size.X, Size.Y - 20), Palette.Outline);
        painter.Fill(new Rect(0, 27, Size.X, Size.Y - 27), Palette.PanelEdge);
        painter.Fill(new Rect(0, 33, Size.X, Size.Y - 33), Palette.Panel);
    }
}
