using Brightloom.Framework.UI.Widgets;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>
/// A window to copy: options, services in the constructor, and what it shows. Each has a shelf less than the one below, so
/// that a pile of them can be seen.
/// </summary>
internal sealed class SampleWindow(IWindowBuilder windows) : Window<SampleWindow.Options>
{
    protected override Element Build() => new WindowPanel(Localize.Key("notification.watch_full.title"), Close)
    {
        Content =
        [
            new Label(Localize.Key("notification.watch_full.body"), TextRoles.Name) { Width = Length.Fill, Wraps = true },
            new Grid(4, 20) { Justify = Justify.Center, Content = Rewards() },
            new ActionButton(Localize.Key("button.ok"), OpenNext) { Width = Length.Fill, Tone = ButtonTone.Call },
        ],
    };

    protected override void OnBackgroundClick() => Close();

    private Element[] Rewards()
    {
        var cells = new Element[WindowOptions.Shelves * 4];
        for (int i = 0; i < cells.Length; i++)
        {
            var bubble = new Bubble(Localize.Key("notification.energy_full.title"), Localize.Key("notification.energy_full.body"));
            cells[i] = new Cell("Ui/gold", i % 6, $"{(i + 1) * 10}") { Logic = [new TapForInfoBubble(bubble)] };
        }

        return cells;
    }

    private void OpenNext()
    {
        if (WindowOptions.Shelves > 1)
        {
            windows.Open(new Options(WindowOptions.Shelves - 1));
        }
        else
        {
            Close();
        }
    }

    public sealed record Options(int Shelves) : IWindowOptions<SampleWindow>;
}
