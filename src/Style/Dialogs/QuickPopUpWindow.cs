/*
 * Shows short notices that close by themselves, without stacking the same text twice.
 * QuickPopUp.Notify looks through the open windows for a shown notice with that text and calls
 * Stay on it; otherwise it opens a new one. A new notice measures itself in Initialize, pushes the
 * earlier ones up by its height and starts its countdown. Stay starts another countdown, and the
 * counter timesAsked lets only the latest one close the window.
 */
using Brightloom.Engine.Tasks;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Style.Look;

namespace Brightloom.Vantra.Style.Dialogs;

/// <summary>A short text in the upper half of the screen. The player can go on with whatever it lies on.</summary>
internal sealed class QuickPopUpWindow(IOpenWindowsGetter openWindows, Waits waits) : Window<QuickPopUpWindow.Options>
{
    private const float Lifetime = 2;
    private const float Gap = 16;
    private Panel panel = null!;
    private int timesAsked;

    public string Text => WindowOptions.Text;

    protected override bool IsPopup => true;

    protected override WindowBackground Background => WindowBackground.None;

    protected override Element Build() => panel = new Panel
    {
        Anchor = new Vector2(0.5f, 0.3f),
        Margin = 40,
        MaxSize = new Vector2(Theme.Window.Width, float.MaxValue),
        Padding = new Edges(56, 36, 56, 44),
        Tint = Theme.Bubble.Color,
        BlocksInput = false,
        Content = [new Label(WindowOptions.Text, TextRoles.Value) { Wraps = true }],
    };

    protected override void Initialize()
    {
        // The loop below reads panel.Size.Y, so the panel has to be laid out before it.
        panel.LayOutNow();
        foreach (Window other in openWindows.CurrentWindows)
        {
            if (other is QuickPopUpWindow earlier && other != this)
            {
                earlier.MakeRoom(panel.Size.Y + Gap);
            }
        }

        CloseLater().Forget();
    }

    /// <summary>The player has done again what it answers.</summary>
    public void Stay()
    {
        panel.Swell(1.05f);
        CloseLater().Forget();
    }

    /// <summary>
    /// Offsets add up: two later notices, each 150 high, lift this one by 2 * (150 + 16) = 332.
    /// </summary>
    private void MakeRoom(float height) => panel.Offset -= new Vector2(0, height);

    private async Task CloseLater()
    {
        // Each countdown keeps its own number. If Stay comes 1.5 seconds after opening, the first
        // wait ends at 2 seconds with 1 against 2 and does nothing; the second closes the window
        // at 3.5.
        int time = ++timesAsked;
        await waits.Seconds(Lifetime, Object.Lifetime);
        if (time == timesAsked)
        {
            Close();
        }
    }

    public sealed record Options(string Text) : IWindowOptions<QuickPopUpWindow>;
}

/// <inheritdoc cref="IQuickPopUp"/>
internal sealed class QuickPopUp(IWindowBuilder windows, IOpenWindowsGetter openWindows) : IQuickPopUp
{
    public void Notify(string text)
    {
        // A notice that is open but not shown doesn't count, so its text gets a new window.
        if (openWindows.CurrentWindows.OfType<QuickPopUpWindow>().FirstOrDefault(notice => notice.IsShown && notice.Text == text) is { } same)
        {
            same.Stay();
        }
        else
        {
            windows.Open(new QuickPopUpWindow.Options(text));
        }
    }
}
