/*
 * Offers a button for each kind of window or overlay, and eight cells with info bubbles around the
 * edges. OnStart builds the buttons and cells, lays them out and then calls the callback, which
 * can use the public methods to open something without a tap. Those methods return at once: where
 * there is something to await, they start a task and let it run on.
 */
using System.Numerics;
using Brightloom.Engine.Tasks;
using Brightloom.Framework.UI.Widgets;
using Brightloom.Vantra.Flow;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>A button for every kind of window, and things with bubbles at the edges of the screen.</summary>
internal sealed class WindowsPage(Action<WindowsPage>? show = null) : Component
{
    private const int Shelves = 5;
    private static readonly Vector2[] Edges = [At.TopLeft, At.Top, At.TopRight, At.Left, At.Right, At.BottomLeft, At.Bottom, At.BottomRight];
    /// <summary>
    /// Filled by OnStart, so Explain has nothing to show before that.
    /// </summary>
    private readonly List<(Cell Cell, Bubble Bubble)> explained = [];

    [Inject]
    private IWindowBuilder Windows { get; set; } = null!;

    [Inject]
    private IUserConfirmationHandler Confirmation { get; set; } = null!;

    [Inject]
    private IQuickPopUp QuickPopUp { get; set; } = null!;

    [Inject]
    private ISpinner Spinner { get; set; } = null!;

    [Inject]
    private IScreenFade ScreenFade { get; set; } = null!;

    [Inject]
    private Waits Waits { get; set; } = null!;

    public void ShowStack()
    {
        // Counts down, so the windows open with 5, 4, 3, 2 and 1 shelves, the smallest last.
        for (int shelves = Shelves; shelves > 0; shelves--)
        {
            Windows.Open(new SampleWindow.Options(shelves));
        }
    }

    public void Ask() => AskForHome().Forget();

    public void Tell() => Confirmation.AskOk("info.saveNewer.header", "info.saveNewer.body").Forget();

    public void Notify()
    {
        QuickPopUp.Notify(Localize.Key("notification.1d_return.title"));
        QuickPopUp.Notify(Localize.Key("notification.1d_return.body"));
    }

    public void Spin() => SpinForAWhile().Forget();

    public void Fade() => FadeForAWhile().Forget();

    public void Explain()
    {
        foreach ((Cell cell, Bubble bubble) in explained)
        {
            // Set before the bubble is shown. A bubble opened only by a tap on its cell doesn't
            // get this from here.
            bubble.BlocksHiding = true;
            bubble.ShowAt(cell);
        }
    }

    protected override void OnStart()
    {
        Object.Attach(new Column(24)
        {
            Width = 640,
            Content =
            [
                Choice("Pile", "Ui/chest", () => Windows.Open(new SampleWindow.Options(Shelves))),
                Choice("Question", "Ui/lantern", Ask),
                Choice("News", "Ui/star", Tell),
                Choice("Notice", "Ui/energy", Notify),
                Choice("Spinner", "Ui/yarn", Spin),
                Choice("Screen fade", "Ui/lock", Fade),
            ],
        });
        foreach (Vector2 edge in Edges)
        {
            var bubble = new Bubble(Localize.Key("notification.energy_full.title"));
            var cell = new Cell("Drops/tea", 2) { Anchor = edge, Margin = 20, Logic = [new TapForInfoBubble(bubble)] };
            explained.Add((cell, bubble));
            Object.Attach(cell);
        }

        ((Element)Object).LayOutNow();
        // Comes after the layout is forced, because a callback such as Explain shows bubbles at
        // cells, which need their places by then.
        show?.Invoke(this);
    }

    private static ActionButton Choice(string name, string icon, Action open) => new(name, open, icon) { Width = Length.Fill };

    private async Task AskForHome()
    {
        UserResponseType answer = await Confirmation.AskYesNoCancel(
            "button.BackToHome", "pause.info", "button.Resume", "button.Quit", cancelOnBackgroundClick: true, reorderButtons: true);
        // Whatever the answer is, it is only shown as a notice; nothing is quit or resumed here.
        QuickPopUp.Notify(answer.ToString());
    }

    private async Task SpinForAWhile()
    {
        // Awaited first, so that the 2.5 seconds begin once the spinner has been shown.
        await Spinner.Show();
        await Waits.Seconds(2.5, Object.Lifetime);
        Spinner.Hide();
    }

    private async Task FadeForAWhile()
    {
        await ScreenFade.Show();
        // Unlike the wait for the spinner, this one isn't given the lifetime of the page.
        await Waits.Seconds(1.5);
        await ScreenFade.Hide();
    }
}
