using Brightloom.Engine.Input;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui.Layout;

namespace Brightloom.Engine.Tests.Ui;

public sealed class KeyWalkTests
{
    private readonly TestInterface test = new();
    private readonly List<string> pressed = [];

    [Fact]
    public void Arrow_keys_go_from_button_to_button_and_into_lists_and_Enter_presses()
    {
        Element rows = new Column(10) { Content = [.. Enumerable.Range(0, 9).Select(row => Named($"row {row}"))] };
        test.Show(new Column(20)
        {
            Solid = true,
            Content =
            [
                new Row(20) { Content = [Named("left"), Named("middle"), Named("right")] },
                new ScrollView { Height = 250, Width = 300, Content = [rows] },
            ],
        });

        Press(Key.Enter, Key.Enter, Key.Up, Key.Enter, Key.D, Key.Enter, Key.Left, Key.Left, Key.Enter);
        Press(Key.Right, Key.Down, Key.Down, Key.Down, Key.Down, Key.Down, Key.Down, Key.Enter);

        Assert.Equal(["row 0", "middle", "right", "left", "row 5"], pressed);
    }

    [Fact]
    public void Buttons_below_a_window_are_out_of_reach_and_a_page_takes_Enter_as_a_tap()
    {
        Button below = test.Show(Named("below"));
        test.Loop.Ui.Focus.Set(below);
        var window = new Element { Width = Length.Fill, Height = Length.Fill };
        window.Touch.Clicked += _ => pressed.Add("window");
        test.Show(window);
        Press(Key.Enter, Key.Down, Key.Enter);
        test.Show(new Button(() => pressed.Add("page")) { Width = Length.Fill, Height = Length.Fill, Content = [Named("reward")] });
        Press(Key.Enter);
        Assert.Equal(["window", "window", "page"], pressed);
    }

    [Fact]
    public void Enter_presses_the_only_button_at_once_but_none_that_the_pointer_happens_to_lie_on()
    {
        Element choice = test.Show(new Row(20) { Solid = true, Content = [Named("one"), Named("two"), Named("three")] });
        test.Loop.Input.PointerMove(test.Loop.Screen.Units / 2);
        Press(Key.Enter);
        Assert.Empty(pressed);
        choice.Destroy();
        test.Show(new Element { Solid = true, Content = [Named("only")] });
        Press(Key.Space);
        Assert.Equal(["only"], pressed);
    }

    [Fact]
    public void An_explanation_that_took_the_focus_leaves_the_keys_at_its_button()
    {
        test.Show(new Row(20) { Solid = true, Content = [Named("left"), Named("middle"), Named("right")] });
        Element explanation = test.Show(new Element());
        Press(Key.Enter);
        test.Loop.Ui.Focus.Set(explanation);
        Press(Key.Right, Key.Enter);
        Assert.Equal(["right"], pressed);
    }

    [Fact]
    public void The_keys_steer_the_game_where_nothing_lies_over_it()
    {
        Button corner = Named("corner");
        corner.Anchor = At.TopRight;
        test.Show(corner);
        List<Key> free = [];
        test.Loop.Ui.KeyUnclaimed += happened => free.Add(happened.Key);
        Press(Key.Right, Key.Space);
        Assert.Equal([Key.Right, Key.Right, Key.Space, Key.Space], free);
        Assert.Empty(pressed);
    }

    private Button Named(string name) => new(() => pressed.Add(name)) { Width = 200, Height = 100 };

    private void Press(params Key[] keys)
    {
        foreach (Key key in keys)
        {
            test.Loop.Input.KeyDown(key);
            test.Loop.Input.KeyUp(key);
            test.Steps(30);
        }
    }
}
