/*
 * Builds the felt surfaces of the interface: a panel that stacks its content, a window around such
 * a panel, and the ribbon that names it. WindowPanel attaches panel, ribbon and close button to
 * itself, but passes on the content it is given to the inner panel. Panel and Header both draw
 * their picture first and then let Stitches lay the seam over it.
 */
using Brightloom.Framework.UI;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Style.Look;

/// <summary>A stitched patch of felt that holds what belongs together, from top to bottom.</summary>
public class Panel : Column
{
    public Panel(float spacing = Theme.Panel.Spacing)
        : base(spacing)
    {
        Padding = Theme.Panel.Padding;
        Solid = true;
    }

    /// <summary>Null for the usual violet.</summary>
    public Color? Tint { get; set => Set(ref field, value, Change.Look); }

    protected override void Paint(Painter painter)
    {
        var whole = new Rect(0, 0, Size.X, Size.Y);
        // The usual picture is drawn in white, which leaves its own colours; a tint needs the
        // other picture and its own seam colour.
        painter.Draw(painter.Pictures.Get(Tint is null ? Theme.Panel.Picture : Theme.Panel.TintedPicture), whole, Tint ?? Color.White);
        // The seam lies 26 inside at the top and sides but 32 at the bottom (26 + 32 = 58).
        Stitches.Paint(painter, new Rect(26, 26, Size.X - 52, Size.Y - 58), 16, Tint is null ? Theme.Panel.Seam : Theme.Panel.TintedSeam);
    }
}

/// <summary>A panel under the ribbon with its name, and a cross to close it where it can be closed.</summary>
public sealed class WindowPanel : Element
{
    private readonly Panel panel;

    public WindowPanel(string title, Action? close = null, float spacing = Theme.Window.Spacing)
    {
        Width = Theme.Window.Width;
        Add(new PlaySoundOnStart("window_open"));
        Add(new PlaySoundOnWindowClose("window_close"));
        // The top margin lowers the panel by RibbonRise, so the ribbon, anchored to the top of the
        // window, rises above it.
        panel = Attach(new Panel(spacing)
        {
            Width = Length.Fill,
            Margin = new Edges(0, Theme.Window.RibbonRise, 0, 0),
            Padding = Theme.Window.Padding,
        });
        Header = Attach(new Header(title) { Anchor = At.Top });
        // Without an action there is neither the cross nor its BackButton.
        if (close is not null)
        {
            Attach(new ActionButton(icon: "Ui/close", clicked: close)
            {
                Tone = Theme.Window.CloseTone,
                Anchor = At.TopRight,
                Offset = new Vector2(22, Theme.Window.RibbonRise - 30),
                Width = Theme.Window.CloseWidth,
                Height = Theme.Window.CloseHeight,
                MinSize = default,
                Logic = [new BackButton()],
            });
        }
    }

    public Header Header { get; }

    /// <summary>
    /// Content given to the window lands in the panel; the ribbon and the cross stay outside its
    /// column because they are attached to the window directly.
    /// </summary>
    protected override Element ContentHolder => panel;
}

/// <summary>The name of a window or section on a stitched ribbon.</summary>
public sealed class Header : Element
{
    private readonly Label label;

    public Header(string text)
    {
        Height = Theme.Header.Height;
        MinSize = new Vector2(Theme.Header.LeastWidth, 0);
        Padding = Theme.Header.Padding;
        Content = [label = new Label(text, Theme.Header.Text)];
    }

    public string Text
    {
        get => label.Text;
        set => label.Text = value;
    }

    protected override void Paint(Painter painter)
    {
        painter.Draw(painter.Pictures.Get(Theme.Header.Picture), new Rect(0, 0, Size.X, Size.Y), Color.White);
        Stitches.Paint(painter, new Rect(58, 17, Size.X - 116, Size.Y - 46), 4, Theme.Header.Seam, isRibbon: true);
    }
}

/// <summary>The dashed seam inside the edge of everything made of felt.</summary>
internal static class Stitches
{
    private const float Long = 20;
    private const float Wide = 4.5f;
    private const float Gap = 15;

    /// <summary>Along the straight sides, evenly spaced from corner to corner; a ribbon has them above and below only.</summary>
    public static void Paint(Painter painter, Rect seam, float corner, Color color, bool isRibbon = false)
    {
        Picture stitch = painter.Pictures.Get("Ui/stitch");
        int across = Count(seam.Width - (2 * corner));
        // Spreads what is left over between the stitches, so the last one ends exactly at the
        // corner. A length of 180 holds 5, and the gap grows from 15 to (180 - 100) / 4 = 20. Max
        // avoids dividing by zero for a single stitch, which then sits at the start.
        float gap = (seam.Width - (2 * corner) - (across * Long)) / Math.Max(1, across - 1);
        for (int i = 0; i < across; i++)
        {
            float x = seam.X + corner + (i * (Long + gap));
            painter.Draw(stitch, new Rect(x, seam.Y - (Wide / 2), Long, Wide), color);
            painter.Draw(stitch, new Rect(x, seam.Bottom - (Wide / 2), Long, Wide), color);
        }

        int down = isRibbon ? 0 : Count(seam.Height - (2 * corner));
        gap = (seam.Height - (2 * corner) - (down * Long)) / Math.Max(1, down - 1);
        for (int i = 0; i < down; i++)
        {
            float y = seam.Y + corner + (i * (Long + gap));
            painter.Draw(stitch, new Rect(seam.X - (Wide / 2), y, Wide, Long), color);
            painter.Draw(stitch, new Rect(seam.Right - (Wide / 2), y, Wide, Long), color);
        }
    }

    /// <summary>
    /// The last stitch needs no gap after it, so one gap is added to the length first: 160 gives
    /// 175 / 35 = 5. Below 20 there is none, also for a negative length.
    /// </summary>
    private static int Count(float length) => Math.Max(0, (int)((length + Gap) / (Long + Gap)));
}
