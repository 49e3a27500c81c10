/*
 * Builds a window from a panel, a ribbon and, if there is a close action, a cross. These are
 * attached to the window itself, while ContentHolder names the panel as the place for the window's
 * contents.
 */
using Brightloom.Framework.UI;
using Brightloom.Vantra.Audio.Components;

namespace Brightloom.Vantra.Look;

/// <summary>A panel under the ribbon with its name, and a cross to close it where it can be closed.</summary>
public sealed class WindowPanel : Element
{
    private readonly Panel panel;

    public WindowPanel(string title, Action? close = null, float spacing = Style.Window.Spacing)
    {
        Width = Style.Window.Width;
        Add(new PlaySoundOnStart("window_open"));
        Add(new PlaySoundOnWindowClose("window_close"));
        panel = Attach(new Panel(spacing)
        {
            Width = Length.Fill,
            Margin = new Edges(0, Style.Window.RibbonRise, 0, 0),
            Padding = Style.Window.Padding,
        });
        Header = Attach(new Header(title) { Anchor = At.Top });
        if (close is not null)
        {
            // With a RibbonRise of 62 the cross begins 32 below the window's top, 30 above the
            // edge of the panel. BackButton goes with it, so a window without a close action has
            // neither.
            Attach(new ActionButton(icon: "Ui/close", clicked: close)
            {
                Tone = Style.Window.CloseTone,
                Anchor = At.TopRight,
                Offset = new Vector2(22, Style.Window.RibbonRise - 30),
                Width = Style.Window.CloseWidth,
                Height = Style.Window.CloseHeight,
                MinSize = default,
                Logic = [new BackButton()],
            });
        }
    }

    public Header Header { get; }

    protected override Element ContentHolder => panel;
}
