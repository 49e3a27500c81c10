/*
 * Checks small pieces of logic that are attached to buttons, labels and windows: opening a window,
 * clicking once, rewriting a text and closing after a delay. Tests that need a live scene call
 * Show, which loads one with a window root and a canvas around the given element. After that they
 * click or let game time pass and read the result from the widget or from the window services of
 * the same game.
 */
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui.Text;
using Brightloom.Framework.UI;
using Brightloom.Framework.UI.Widgets;

namespace Brightloom.Framework.Tests.UI;

public sealed class WidgetTests
{
    /// <summary>
    /// Made on first use and then kept, so Show and the services resolved in a test belong to one
    /// game.
    /// </summary>
    private TestGame Game => field ??= new();

    [Fact]
    public void An_opener_opens_one_window_unless_something_prevents_it()
    {
        IOpenWindowsGetter windows = Game.Resolve<IOpenWindowsGetter>();
        var first = new Preventer();
        var second = new Preventer();
        var button = new Button { Logic = [first, new WindowOpener<SampleWindow>(), second] };
        Show(button);

        first.Prevents = true;
        button.Click();
        // The logic is asked in its order, and the first refusal ends the round: second is not
        // even asked.
        Assert.Equal((1, 0, 0), (first.Asked, second.Asked, windows.CurrentWindows.Count));

        first.Prevents = false;
        button.Click();
        // The window from the click before is still open, so this one must not add another.
        button.Click();
        Assert.Single(windows.CurrentWindows);

        Game.Resolve<IWindowCloser>().CloseAllWindows();
        button.Click();
        Assert.Single(windows.CurrentWindows);
    }

    [Fact]
    public void A_button_for_one_click_takes_the_next_when_it_is_renewed()
    {
        int clicks = 0;
        var button = new Button(() => clicks++) { ClicksOnce = true };

        button.Click();
        button.Click();
        Assert.Equal(1, clicks);
        button.Renew();
        button.Click();
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void A_text_is_written_anew_twice_a_second_of_game_time()
    {
        int written = 0;
        var text = new AutoRefreshableText(() => $"{++written}");
        var label = new Label("", default) { Logic = [text] };
        Show(label);
        Assert.Equal("1", label.Text);

        // One write when shown and two within the second make "3".
        Game.Play(1);
        Assert.Equal("3", label.Text);
        // With the clock's scale at zero no game time passes, however long the loop plays.
        Game.Loop.Clock.Scale = 0;
        Game.Play(1);
        Assert.Equal("3", label.Text);

        // A new source is written at once, without waiting for the next half second.
        text.Init(() => "soon");
        Assert.Equal("soon", label.Text);
    }

    [Fact]
    public void A_window_can_close_itself_some_time_after_it_opened()
    {
        Show(new Element());
        Window window = Game.Resolve<IWindowBuilder>().Open<SampleWindow>();
        window.Object.Add(new CloseWindowAfterOpened(1));

        // More than the one second has passed since Open, yet the window stays: the delay counts
        // from the moment it has opened, after its opening has run.
        Game.Play(1.1);
        Assert.False(window.IsClosing);
        Game.Play(0.2);
        Assert.True(window.IsClosing);
    }

    private void Show(Element element)
    {
        Game.Loop.Scenes.Register("Lobby", scene =>
        {
            scene.Add(new UiRoot(Game.Loop.Ui));
            scene.Attach(new Canvas(Game.Loop.Ui) { Content = [element] });
        });
        Game.Loop.Scenes.Load("Lobby");
        Game.Loop.Step();
    }

    private sealed class Preventer : WindowOpeningPreventer
    {
        public bool Prevents { get; set; }

        public int Asked { get; private set; }

        /// <summary>
        /// Counts each question, so a test can tell "was not asked" from "was asked and agreed".
        /// </summary>
        public override bool TryPreventOpening()
        {
            Asked++;
            return Prevents;
        }
    }
}
