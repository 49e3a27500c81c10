/*
 * Checks how keys move between buttons, which button they press and when they press nothing. A
 * test puts its elements on the canvas of a TestInterface, sends keys through Press and compares
 * the names that Named buttons have added to pressed with the expected order. Which button an
 * arrow reaches depends on where the buttons stand, so the sizes matter: the canvas has 1080 x
 * 1920 units. Time is counted in steps of the loop, and in some cases the pause between two keys
 * decides the result.
 */
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Input;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui.Text;

namespace Brightloom.Engine.Tests.Ui;

public sealed class KeyWalkTests
{
    private readonly TestInterface test = new();
    /// <summary>
    /// Names in the order of their presses; xUnit makes a new instance for a test, so it starts
    /// empty.
    /// </summary>
    private readonly List<string> pressed = [];

    [Fact]
    public void Arrow_keys_go_from_button_to_button_and_into_lists_and_Enter_presses()
    {
        // Nine rows of 100 with 10 between them are 980 high in a view of 250, so row 5, which
        // begins at 550, has to be scrolled to.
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

        // The first Enter only puts the keyboard on a button, and the second presses it. Up then
        // leaves the list for middle, D works like an arrow to the right, and two Lefts end at
        // left.
        Press(Key.Enter, Key.Enter, Key.Up, Key.Enter, Key.D, Key.Enter, Key.Left, Key.Left, Key.Enter);
        // Right leads back to middle, and the six Downs then run from row 0 to row 5.
        Press(Key.Right, Key.Down, Key.Down, Key.Down, Key.Down, Key.Down, Key.Down, Key.Enter);

        Assert.Equal(["row 0", "middle", "right", "left", "row 5"], pressed);
    }

    [Fact]
    public void Buttons_below_a_window_are_out_of_reach_and_a_page_takes_Enter_as_a_tap()
    {
        Button below = test.Show(Named("below"));
        test.Loop.Ui.Focus.Set(below);
        // The window is not Solid, but it fills the canvas and has a Clicked handler, and both
        // Enters arrive there although below was given the focus.
        var window = new Element { Width = Length.Fill, Height = Length.Fill };
        window.Touch.Clicked += _ => pressed.Add("window");
        test.Show(window);
        Press(Key.Enter, Key.Down, Key.Enter);
        // Enter goes to the page, which is itself a button, and not to the reward inside it.
        test.Show(new Button(() => pressed.Add("page")) { Width = Length.Fill, Height = Length.Fill, Content = [Named("reward")] });
        Press(Key.Enter);
        Assert.Equal(["window", "window", "page"], pressed);
    }

    [Fact]
    public void Enter_presses_the_only_button_at_once_but_none_that_the_pointer_happens_to_lie_on()
    {
        Element choice = test.Show(new Row(20) { Solid = true, Content = [Named("one"), Named("two"), Named("three")] });
        // The centred row is 640 wide, so the middle of the screen lies on two, which spans 440 to
        // 640. Enter still presses nothing, as there are three to choose from.
        test.Loop.Input.PointerMove(test.Loop.Screen.Units / 2);
        Press(Key.Enter);
        Assert.Empty(pressed);
        choice.Destroy();
        test.Show(new Element { Solid = true, Content = [Named("only")] });
        Press(Key.Space);
        Assert.Equal(["only"], pressed);
    }

    [Fact]
    public void An_explanation_that_took_the_focus_leaves_the_keys_at_its_button_and_covers_nothing()
    {
        test.Show(new Row(20) { Solid = true, Content = [Named("left"), Named("middle"), Named("right")] });
        Press(Key.Enter);
        // Moved by 220, the explanation lies exactly over right, whose middle is 220 from that of
        // the row.
        Element explanation = test.Show(new Element { Width = 200, Height = 100, Offset = new Vector2(220, 0), Solid = true });
        explanation.Keys.FocusLost += explanation.Destroy;
        // Set before the explanation takes the focus, so that the keyboard keeps its button and
        // Right goes on from there. Losing the focus then destroys the explanation, which uncovers
        // right for Enter.
        explanation.Keys.Source = test.Loop.Ui.ButtonOfKeyboard;
        test.Loop.Ui.Focus.Set(explanation);
        Assert.NotNull(test.Loop.Ui.ButtonOfKeyboard);
        Press(Key.Right, Key.Enter);
        Assert.Equal(["right"], pressed);
    }

    [Fact]
    public void Once_concealed_Enter_only_shows_where_the_keyboard_is_and_arrows_go_on_from_there()
    {
        Button price = Named("price");
        // A press conceals the focus, so the next Enter is spent on showing it again.
        price.Clicked += test.Loop.Ui.Focus.Conceal;
        test.Show(new Row(20) { Solid = true, Content = [Named("left"), price, Named("right")] });
        test.Loop.Ui.Focus.Set(price);
        Press(Key.Enter, Key.Enter);
        Assert.Equal(["price"], pressed);
        Assert.Equal(price, test.Loop.Ui.ButtonOfKeyboard);
        // Enter presses price and conceals once more; Right moves on from price at once, with no
        // key spent on showing it.
        Press(Key.Enter, Key.Right, Key.Enter);
        Assert.Equal(["price", "price", "right"], pressed);
    }

    [Fact]
    public void Who_hurries_through_pages_presses_no_button_behind_them_before_a_pause()
    {
        Button price = test.Show(Named("price"));
        test.Show(new Element { Solid = true, Content = [Named("other")], Anchor = At.Top });
        test.Loop.Ui.Focus.Set(price);
        var page = new Button { Width = Length.Fill, Height = Length.Fill };
        page.Clicked += page.Destroy;
        test.Show(page);
        // The first Enter destroys the page. The eight after it, 12 steps apart, follow too
        // quickly to press price, although nothing covers it any more.
        for (int i = 0; i < 9; i++)
        {
            Press(steps: 12, Key.Enter);
        }

        Assert.False(page.Exists);
        Assert.Empty(pressed);
        // After this pause two Enters only 12 steps apart both count, so one pause is enough.
        test.Steps(40);
        Press(steps: 12, Key.Enter, Key.Enter);
        Assert.Equal(["price", "price"], pressed);
    }

    [Fact]
    public void A_row_goes_on_behind_a_button_that_is_off_before_the_keys_leave_it()
    {
        Button off = Named("off");
        off.Interactable = false;
        test.Show(new Column(20)
        {
            Solid = true,
            Content = [new Row(20) { Content = [Named("left"), off, Named("right")] }, new Row(20) { Content = [Named("a"), Named("b"), Named("c"), Named("d")] }],
        });
        // Starts at left. The rows are centred and 640 and 860 wide, so the middle of c lies 330
        // units further right than that of left, and the middle of right 440. The nearer c must
        // not win, as right is in the same row.
        test.Loop.Ui.Focus.Set(off.Parent!.FindBelow<Button>()[0]);
        Press(Key.Right, Key.Enter);
        Assert.Equal(["right"], pressed);
    }

    [Fact]
    public void From_the_offer_of_an_explanation_the_keys_go_on_beside_what_it_explains()
    {
        Button[] rows = [.. Enumerable.Range(0, 5).Select(row => Named($"row {row}"))];
        test.Show(new Column(10) { Solid = true, Content = rows });
        Button offer = Named("offer");
        Element explanation = test.Show(new Element { Width = 300, Height = 200, Offset = new Vector2(0, -80), Solid = true, Content = [offer] });
        explanation.Keys.FocusLost += explanation.Destroy;
        // Up is counted from row 3 and not from where the offer stands, so it ends at row 2.
        explanation.Keys.Source = rows[3];
        test.Loop.Ui.Focus.Set(offer);
        Press(Key.Up, Key.Enter);
        Assert.Equal(["row 2"], pressed);
    }

    [Fact]
    public void What_is_scrolled_half_under_an_edge_comes_out_instead_of_being_passed()
    {
        var list = new ScrollView
        {
            Width = 300,
            Height = 500,
            Anchor = At.Top,
            Padding = new Edges(0, 100, 0, 0),
            Content = [new Column(10) { Content = [.. Enumerable.Range(0, 9).Select(row => Named($"row {row}"))] }],
        };
        test.Show(new Element { Width = Length.Fill, Height = Length.Fill, Solid = true, Content = [list, new Element { Width = 300, Height = 100, Anchor = At.Top, Solid = true }] });
        test.Loop.Ui.Focus.Set(list.FindBelow<Button>()[3]);
        // Row 2 begins at 100 + 2 x 110 = 320, so it now spans 30 to 130 in the view, with 70
        // units under the header. Up must choose it and bring it out to 100 or lower.
        list.ScrollTo(290, seconds: 0);
        Press(Key.Up, Key.Enter);
        Assert.Equal(["row 2"], pressed);
        Assert.True(list.FindBelow<Button>()[2].BoundsOnCanvas().Y >= 100);
    }

    [Fact]
    public void What_is_covered_loses_the_keyboard_until_it_can_be_reached_again()
    {
        List<string> told = [];
        var field = new InputField(new TextStyle(20, FontWeight.Regular, Color.White));
        field.Keys.FocusGained += () => told.Add("gained");
        field.Keys.FocusLost += () => told.Add("lost");
        test.Show(field);
        test.Loop.Ui.Focus.Set(field);
        Element window = test.Show(new Element { Width = Length.Fill, Height = Length.Fill, Solid = true });
        test.Steps(2);
        Assert.Null(test.Loop.Ui.Focus.Element);
        window.Destroy();
        test.Steps(2);
        Assert.Equal(field, test.Loop.Ui.Focus.Element);
        Assert.Equal(["gained", "lost", "gained"], told);
    }

    [Fact]
    public void A_tab_leads_into_its_page_wherever_that_has_its_buttons_and_the_page_back_to_it()
    {
        Toggle[] tabs = [.. new[] { At.Bottom, At.BottomRight }.Select(anchor => new Toggle { Width = 200, Height = 100, Anchor = anchor })];
        var page = new Element { Width = Length.Fill, Height = Length.Fill, Margin = new Edges(0, 200, 0, 100), Content = [Place("row", 400, 900)] };
        test.Show(new Element { Width = Length.Fill, Height = Length.Fill, Solid = true, Content = [Place("settings", 880, 0), page, .. tabs] });
        _ = new TabGroup(tabs) { Pages = [new Element(), page], Selected = 1 };
        test.Loop.Ui.Focus.Set(tabs[1]);
        // Up reaches row, in the page of the selected tab, although settings stands straight above
        // that tab. Down returns to the same tab, although the other one, from 440 to 640, lies
        // almost under row.
        Press(Key.Up, Key.Enter, Key.Down);
        Assert.Equal(["row"], pressed);
        Assert.Equal(tabs[1], test.Loop.Ui.ButtonOfKeyboard);
        Press(Key.Up, Key.Left, Key.Enter);
        Assert.Equal(["row", "row"], pressed);
    }

    [Fact]
    public void What_is_almost_in_line_is_nearer_than_what_lies_behind_it()
    {
        // fight begins 240 units below map and ends 10 units left of it; tab is exactly in line
        // but 500 below. The small shift sideways must not outweigh the shorter way.
        Button map = Place("map", 880, 1000);
        test.Show(new Element
        {
            Width = Length.Fill,
            Height = Length.Fill,
            Solid = true,
            Content = [map, Place("fight", 670, 1340), Place("tab", 880, 1600)],
        });
        test.Loop.Ui.Focus.Set(map);
        Press(Key.Down, Key.Enter);
        Assert.Equal(["fight"], pressed);
    }

    [Fact]
    public void Keys_that_steer_choose_nothing_in_what_opens_until_they_are_let_go()
    {
        // Left is down before the row opens and stays down, so Up and Down choose nothing until it
        // is let go.
        test.Loop.Input.KeyDown(Key.Left);
        test.Steps(2);
        test.Show(new Row(20) { Solid = true, Content = [Named("one"), Named("two")] });
        Press(Key.Up, Key.Down);
        Assert.Null(test.Loop.Ui.ButtonOfKeyboard);
        test.Loop.Input.KeyUp(Key.Left);
        Press(Key.Up);
        Assert.NotNull(test.Loop.Ui.ButtonOfKeyboard);
    }

    [Fact]
    public void In_an_open_list_the_keys_begin_at_what_is_chosen()
    {
        var list = new Numbers(selected: 1);
        test.Show(new Element { Solid = true, Content = [list] });
        test.Loop.Ui.Focus.Set(list);
        Press(Key.Enter, Key.Down, Key.Enter);
        Assert.Equal(2, list.Selected);
        // Escape closes the list without a choice. Opened again it begins at 2, so a single Up
        // gives 1.
        Press(Key.Enter, Key.Escape, Key.Enter, Key.Up, Key.Enter);
        Assert.Equal(1, list.Selected);
        Vector2 middle = list.BoundsOnCanvas().Center;
        test.Click(middle.X, middle.Y);
        Press(Key.Down, Key.Enter);
        Assert.Equal(2, list.Selected);
    }

    [Fact]
    public void The_keys_steer_the_game_where_nothing_lies_over_it()
    {
        // A lone button, but nothing here is Solid, so Space does not press it and both keys stay
        // unclaimed.
        Button corner = Named("corner");
        corner.Anchor = At.TopRight;
        test.Show(corner);
        List<Key> free = [];
        test.Loop.Ui.KeyUnclaimed += happened => free.Add(happened.Key);
        Press(Key.Right, Key.Space);
        // A key is reported twice, once going down and once coming up.
        Assert.Equal([Key.Right, Key.Right, Key.Space, Key.Space], free);
        Assert.Empty(pressed);
    }

    /// <summary>
    /// With the anchor at the top left the margins act as coordinates, counted from the corner of
    /// the parent and not of the canvas.
    /// </summary>
    private Button Place(string name, float x, float y)
    {
        Button button = Named(name);
        button.Anchor = At.TopLeft;
        button.Margin = new Edges(x, y, 0, 0);
        return button;
    }

    private Button Named(string name) => new(() => pressed.Add(name)) { Width = 200, Height = 100 };

    private void Press(params Key[] keys) => Press(steps: 30, keys);

    /// <summary>
    /// A key goes down and up before the first step, so that step handles the whole tap.
    /// </summary>
    private void Press(int steps, params Key[] keys)
    {
        foreach (Key key in keys)
        {
            test.Loop.Input.KeyDown(key);
            test.Loop.Input.KeyUp(key);
            test.Steps(steps);
        }
    }

    /// <summary>
    /// Supplies what DropDown leaves to its subclass: plain rows in a Solid column. Tests read the
    /// choice from Selected, so OnSelected has nothing to do.
    /// </summary>
    private sealed class Numbers : DropDown
    {
        public Numbers(int selected)
            : base(["0", "1", "2"], selected, changed: null)
        {
            Width = 200;
            Height = 100;
        }

        protected override Button BuildRow(string option, bool isSelected) => new() { Width = 200, Height = 100 };

        protected override Element BuildList(IReadOnlyList<Button> rows) => new Column(10) { Solid = true, Content = [.. rows] };

        protected override void OnSelected()
        {
        }
    }
}
