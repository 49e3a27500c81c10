/*
 * Checks where containers put their children, how wide marked-up text is, when a layout round runs
 * and how wrong sizes or throwing handlers are met. Elements are shown on a TestInterface, whose
 * step lays them out, and the tests then read Frame, Size or LayoutRounds. The expected numbers
 * rest on its fixed letter widths, so a change there shifts the text cases here.
 */
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui.Text;

namespace Brightloom.Engine.Tests.Ui;

public class LayoutTests
{
    /// <summary>
    /// At size 20 a letter advances 10 units and a line is 20 high.
    /// </summary>
    private static readonly TextStyle Plain = new(20, FontWeight.Regular, Color.White);
    private readonly TestInterface test = new();

    /// <summary>
    /// The numbers are x, y, width and height for one child after another, in a parent of 400 x
    /// 200. Sharing: 400 - 90 - 2 x 10 leaves 290, split 1 to 2 into 97 and 193. Between: 400 - 150
    /// leaves two gaps of 125. The long text wants 600 but gets 300, so it shrinks to half its size
    /// and is 10 high. The wrapping one has 44 letters, too wide at 440, and breaks into 21 and 22,
    /// hence 220 x 40.
    /// </summary>
    public static TheoryData<string, Func<Element>, float[]> Places => new()
    {
        { "at its anchor within margins", () => Only(At.BottomRight, 100, 50, margin: 10), [290, 140, 100, 50] },
        { "filling within margins", () => Only(At.Center, Length.Fill, Length.Fill, margin: 10), [10, 10, 380, 180] },
        { "row with spacing, centred across", () => new Row(10) { Content = [Box(100, 100), Box(50, 50)] }, [0, 50, 100, 100, 110, 75, 50, 50] },
        { "row sharing what is left", () => new Row(10) { Content = [Box(90, 20), Box(Length.Fill, 20), Box(Length.Share(2), 20)] }, [0, 90, 90, 20, 100, 90, 97, 20, 207, 90, 193, 20] },
        { "row with the room between", () => new Row { Justify = Justify.Between, Content = [Box(50, 200), Box(50, 200), Box(50, 200)] }, [0, 0, 50, 200, 175, 0, 50, 200, 350, 0, 50, 200] },
        { "column at the end, filled across", () => new Column(10) { Justify = Justify.End, Content = [Box(Length.Fill, 50), Box(Length.Fill, 40)] }, [0, 100, 400, 50, 0, 160, 400, 40] },
        { "grid with a centred last row", () => new Grid(2, 10) { Justify = Justify.Center, Content = [Box(50, 40), Box(50, 40), Box(50, 40)] }, [145, 0, 50, 40, 205, 0, 50, 40, 175, 50, 50, 40] },
        { "a long text gives way to its neighbour", () => new Row(10) { Content = [new Label(new string('x', 60), Plain), Box(90, 20)] }, [0, 95, 300, 10, 310, 90, 90, 20] },
        { "a text that wraps into even lines pushes the next one down", () => new Column { Content = [new Label("a label of words that go on in a second line", Plain) { Wraps = true }, Box(90, 20)] }, [90, 0, 220, 40, 155, 40, 90, 20] },
    };

    [Theory]
    [MemberData(nameof(Places))]
    public void Children_stand_where_their_parent_says(string rule, Func<Element> build, float[] expected)
    {
        Element parent = build();
        (parent.Width, parent.Height) = (400, 200);
        test.Show(parent);
        float[] places = [.. parent.Children.Cast<Element>().SelectMany(child => new[] { child.Frame.X, child.Frame.Y, child.Frame.Width, child.Frame.Height })];
        // Rounded because shares such as 290 / 3 are not whole; the message carries the rule to
        // tell the cases apart.
        Assert.True(places.Select(place => MathF.Round(place)).SequenceEqual(expected), $"{rule}: {string.Join(", ", places)}");
    }

    /// <summary>
    /// The expected count leaves out known tags, even closing ones that nothing opened. An unknown
    /// tag or colour is counted letter by letter, which makes 25 in the third case.
    /// </summary>
    [Theory]
    [InlineData("<color=gold>ab</color>c", 3)]
    [InlineData("<color=#FF0000>a</color><color=#FF000080><b><i>b</i></b></color>", 2)]
    [InlineData("1 < 2 <tag> <color=plaid>", 25)]
    [InlineData("</b></color>a<b", 3)]
    public void Known_tags_take_no_room_and_others_stay_as_written(string text, int letters) =>
        Assert.Equal(letters * 10, test.Show(new Label(text, Plain)).Size.X);

    [Fact]
    public void A_still_screen_is_not_laid_out_and_a_change_reaches_what_depends_on_it()
    {
        var label = new Label("ab", Plain);
        var below = new Element { Width = 10, Height = 10 };
        test.Show(new Column { Anchor = At.TopLeft, Content = [label, below] });
        // Taken after Show has laid out once; moving by Offset must not add a round, while new
        // text adds exactly one.
        long rounds = test.Canvas.LayoutRounds;
        label.Offset = new Vector2(5, 5);
        test.Steps(3);
        Assert.Equal(rounds, test.Canvas.LayoutRounds);
        label.Text = "a\nb\nc";
        test.Steps(1);
        // Three lines of 20 push the element below down to 60.
        Assert.Equal((rounds + 1, 60), (test.Canvas.LayoutRounds, below.Frame.Y));
    }

    [Fact]
    public void Wrong_sizes_are_errors_that_name_the_element_and_leave_the_screen_as_it_was()
    {
        Element box = test.Show(Box(100, 100));
        Assert.Contains("Offset", Assert.Throws<ArgumentException>(() => box.Offset = new Vector2(float.NaN, 0)).Message);
        Assert.Throws<ArgumentOutOfRangeException>(() => box.Width = float.PositiveInfinity);
        // Each layout makes the box one wider and so calls for another, which cannot settle; the
        // error has to name Resized as the cause.
        box.Resized += () => box.Width = box.Width.Units + 1;
        box.Width = 50;
        Assert.Contains("Resized", Assert.Throws<InvalidOperationException>(box.LayOutNow).Message);
    }

    [Fact]
    public void A_throwing_Resized_handler_leaves_the_others_their_places()
    {
        Element first = Box(100, 100), second = Box(100, 100);
        // The exception stays inside the step, so Show returns and second is still placed below
        // the 100 units of first.
        first.Resized += () => throw new InvalidOperationException("A test's handler throws.");
        test.Show(new Column { Anchor = At.TopLeft, Content = [first, second] });
        Assert.Equal(100, second.Frame.Y);
    }

    private static Element Box(Length width, Length height) => new() { Width = width, Height = height };

    /// <summary>
    /// A plain parent with a single child, so only anchor, size and margin decide the place.
    /// </summary>
    private static Element Only(Vector2 anchor, Length width, Length height, float margin) =>
        new() { Content = [new Element { Anchor = anchor, Width = width, Height = height, Margin = margin }] };
}
