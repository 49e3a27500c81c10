/*
 * Builds a window's frame from a panel, a ribbon that overlaps the panel's top edge and, if there
 * is a close action, a button in the corner. Content given to the window ends up inside the panel.
 */
using System.Numerics;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Layout;

namespace Brightloom.Vantra.Look;

/// <summary>A panel under the ribbon with its name, and a cross to close it where it can be closed.</summary>
public sealed class WindowPanel : Element
{
    private const float Raised = 62;
    private readonly Panel panel;

    public WindowPanel(string title, Action? close = null, float spacing = 32)
    {
        Width = 940;
        // The panel begins 62 down and the ribbon reaches to 116, so they overlap by 54. The top
        // padding of 96 keeps content 42 clear of the ribbon.
        panel = Attach(new Panel(spacing) { Width = Length.Fill, Margin = new Edges(0, Raised, 0, 0), Padding = new Edges(56, 96, 56, 64) });
        Header = Attach(new Header(title) { Anchor = At.Top });
        if (close is not null)
        {
            Attach(new ActionButton(icon: "Ui/close", clicked: close)
            {
                Tone = ButtonTone.No,
                Anchor = At.TopRight,
                Offset = new Vector2(22, Raised - 30),
                Width = 116,
                Height = 120,
                MinSize = default,
            });
        }
    }

    public Header Header { get; }

    /// <summary>
    /// Sends the content to the panel, leaving ribbon and cross outside its column.
    /// </summary>
    protected override Element ContentHolder => panel;
}
