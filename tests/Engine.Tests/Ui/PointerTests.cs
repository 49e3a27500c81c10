/*
 * Checks which element a pointer or key event reaches when elements overlap, move, vanish or
 * throw. Handlers write short lines into heard, and a test compares them, in order, with what it
 * expects. Input is queued on the loop first and handled by a later step, so several events can
 * fall into the same step and must still be met one after the other, each with the effects of
 * those before it. Group, Box, List and Raised build the scenes for the table of cases.
 */
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Input;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui.Layout;

namespace Brightloom.Engine.Tests.Ui;

public class PointerTests
{
    private readonly TestInterface test = new();
    /// <summary>
    /// Shared by the handlers of a test and filled while a step runs; the order of its lines is
    /// part of what is checked.
    /// </summary>
    private readonly List<string> heard = [];

    // Buttons are 200 x 100. A path is pressed at its first point, moved along and released at the last, all in one step.
    public static TheoryData<string, Func<PointerTests, Element>, float[], string> Cases => new()
    {
        { "a click", self => self.Box("a"), [50, 50], "a pressed, a released, a clicked" },
        { "released outside", self => self.Box("a"), [50, 50, 50, 400], "a pressed, a released" },
        { "left and came back", self => self.Box("a"), [50, 50, 50, 400, 50, 50], "a pressed, a released, a clicked" },
        { "pressed beside it and moved onto it", self => self.Box("a"), [50, 400, 50, 50], "" },
        { "the upper of two on top of each other", self => Group(self.Box("a"), self.Box("b")), [50, 50], "b pressed, b released, b clicked" },
        { "released over one on top of it", self => Group(self.Box("a"), self.Box("b", x: 100)), [50, 50, 150, 50], "a pressed, a released" },
        { "below a solid panel", self => Group(self.Box("a"), new Element { Width = 300, Height = 300, Solid = true }), [50, 50], "" },
        { "on a panel that lies on a button", self => Group(self.Box("a", inside: new Element { Width = 50, Height = 50, Solid = true })), [100, 50], "" },
        { "through a group that lets input through", self => Group(self.Box("a"), new Element { BlocksInput = false, Content = [self.Box("b")] }), [50, 50], "a pressed, a released, a clicked" },
        { "switched off with its group, still in the way", self => Group(self.Box("a"), new Element { Interactable = false, Content = [self.Box("b")] }), [50, 50], "" },
        { "destroyed by its own press", self => self.Box("a", destroyedBy: "pressed"), [50, 50], "a pressed" },
        { "destroyed by its own click", self => self.Box("a", destroyedBy: "clicked"), [50, 50], "a pressed, a released, a clicked" },
        { "throwing in a handler", self => Group(self.Box("a", destroyedBy: "throw")), [50, 50], "a pressed, a released, a clicked" },
        { "dragged away within a list", self => self.List(), [50, 50, 50, 20, 50, 5], "a pressed, a released, scrolled" },
        { "dragged across a list that only goes up and down", self => self.List(), [50, 50, 100, 50], "a pressed, a released, a clicked" },
        { "outside of what the list shows", self => self.List(), [50, 350], "" },
        { "through the hole of a dimmer", self => Group(self.Box("a"), new Dimmer(Color.Black) { Hole = new Rect(0, 0, 100, 100) }), [50, 50], "a pressed, a released, a clicked" },
        { "beside the hole of a dimmer", self => Group(self.Box("a"), new Dimmer(Color.Black) { Hole = new Rect(0, 0, 100, 100) }), [150, 50], "" },
        { "raised above a dimmer", self => self.Raised(), [50, 50], "a pressed, a released, a clicked" },
        { "turned and scaled", self => self.Box("a", turned: true), [100, 240], "a pressed, a released, a clicked" },
    };

    /// <summary>
    /// The table holds functions and not elements, because the handlers must write into the heard
    /// of the very instance that runs the case.
    /// </summary>
    [Theory]
    [MemberData(nameof(Cases))]
    public void A_press_belongs_to_the_control_it_began_on(string rule, Func<PointerTests, Element> build, float[] path, string expected)
    {
        Element element = build(this);
        // Puts the element's corner at the origin, so that the points of a path can be read as
        // positions within it.
        element.Anchor = At.TopLeft;
        test.Show(element);
        test.Loop.Input.PointerDown(new Vector2(path[0], path[1]));
        // The path is a flat list of x and y. With a single point this loop does not run, and
        // press and release fall on the same spot.
        for (int i = 2; i < path.Length; i += 2)
        {
            test.Loop.Input.PointerMove(new Vector2(path[i], path[i + 1]));
        }

        test.Loop.Input.PointerUp(new Vector2(path[^2], path[^1]));
        test.Loop.Step();
        // The whole order is compared as one text, so a missing, extra or misplaced line fails; an
        // empty text means that nothing was heard.
        Assert.True(string.Join(", ", heard) == expected, $"{rule}: {string.Join(", ", heard)}");
    }

    [Fact]
    public void The_second_of_two_taps_in_one_step_meets_what_the_first_has_opened()
    {
        var page = new Element { Width = Length.Fill, Height = Length.Fill };
        // The first tap attaches a dimmer over the button. The second, in the same step, must land
        // on that dimmer; if it reached the button again, there would be three children and not
        // two.
        page.Attach(new Button(() => page.Attach(new Dimmer(Color.Transparent))) { Width = 200, Height = 100, Anchor = At.TopLeft });
        test.Show(page);

        for (int i = 0; i < 2; i++)
        {
            test.Loop.Input.PointerDown(new Vector2(50, 50));
            test.Loop.Input.PointerUp(new Vector2(50, 50));
        }

        test.Loop.Step();
        Assert.Equal(2, page.Children.Count);
    }

    [Fact]
    public void The_pointer_enters_and_leaves_what_it_moves_over()
    {
        // Without an anchor the box sits in the middle of outer and spans 100 to 300 across and
        // 150 to 250 down.
        Element inner = Box("inner");
        inner.Touch.Entered += _ => heard.Add("into inner");
        Element outer = new() { Width = 400, Height = 400, Anchor = At.TopLeft, Content = [inner] };
        outer.Touch.Entered += _ => heard.Add("into outer");
        outer.Touch.Exited += _ => heard.Add("out of outer");
        test.Show(outer);
        // At a height of 200 the pointer is over outer alone, over inner, over outer alone again
        // and then outside. Going into inner does not count as leaving outer, and coming back does
        // not count as entering it, so outer reports one of each.
        foreach (int x in new[] { 390, 200, 390, 500 })
        {
            test.Loop.Input.PointerMove(new Vector2(x, 200));
        }

        test.Loop.Step();
        Assert.Equal(["into outer", "into inner", "out of outer"], heard);
    }

    [Fact]
    public void A_key_reaches_what_is_below_the_pointer_until_that_is_gone()
    {
        var list = new Element { Width = 200, Height = 100, Solid = true };
        // Returning true claims the key, so Enter is not reported as unclaimed.
        list.Keys.Typed = _ =>
        {
            list.Destroy();
            return true;
        };
        test.Show(list);
        // Leaves the pointer at the middle of the canvas, on the list, which is how the keys find
        // it without a focus.
        test.Click(540, 960);
        test.Loop.Ui.KeyUnclaimed += happened => heard.Add($"{happened.Key} unclaimed");

        test.Loop.Input.KeyDown(Key.Enter);
        // Queued in the same step as Enter, but by its turn the list is destroyed and there is
        // nobody to claim it.
        test.Loop.Input.KeyDown(Key.Escape);
        test.Loop.Step();

        Assert.Equal(["Escape unclaimed"], heard);
    }

    [Fact]
    public void A_key_whose_handler_throws_ends_neither_the_game_nor_the_keys_after_it()
    {
        var button = new Button(() => heard.Add("clicked")) { Width = 200, Height = 100 };
        // Joins the handler that records, so both keys have to get past an exception for two lines
        // to be heard.
        button.Clicked += () => throw new InvalidOperationException("A test's handler throws.");
        test.Show(button);
        test.Loop.Ui.Focus.Set(button);

        test.Loop.Input.KeyDown(Key.Enter);
        test.Loop.Input.KeyDown(Key.Space);
        test.Loop.Step();

        Assert.Equal(["clicked", "clicked"], heard);
    }

    /// <summary>
    /// Later elements lie on top of earlier ones, so the order of the arguments decides who covers
    /// whom. It overwrites the anchor of what it is given.
    /// </summary>
    private static Element Group(params Element[] elements)
    {
        var group = new Element { Width = 1000, Height = 1000 };
        foreach (Element element in elements)
        {
            element.Anchor = At.TopLeft;
            group.Attach(element);
        }

        return group;
    }

    /// <summary>
    /// Builds a box that reports its touches under its name. destroyedBy is either the event at
    /// which it destroys itself or "throw", which makes all three handlers throw.
    /// </summary>
    private Element Box(string name, float x = 0, string destroyedBy = "", bool turned = false, Element? inside = null)
    {
        var box = new Element(name) { Width = 200, Height = 100, Offset = new Vector2(x, 0), Content = [inside] };
        // Turned about its middle at (100, 50) and doubled, the box reaches from -150 to 250 down
        // the screen, so a press at (100, 240) hits it only if both turn and scale are respected.
        if (turned)
        {
            (box.Rotation, box.Scale) = (90, new Vector2(2));
        }

        void Hear(string what)
        {
            // Written before the box is destroyed or the handler throws, so the event itself is
            // still on record.
            heard.Add($"{name} {what}");
            if (what == destroyedBy)
            {
                box.Destroy();
            }
            else if (destroyedBy == "throw")
            {
                throw new InvalidOperationException("A test's handler throws.");
            }
        }

        box.Touch.Pressed += _ => Hear("pressed");
        box.Touch.Released += _ => Hear("released");
        box.Touch.Clicked += _ => Hear("clicked");
        return box;
    }

    private ScrollView List()
    {
        // Four boxes are 400 high in a view of 300, which leaves 100 to scroll. The last lies
        // wholly below the view, where a press at 350 must not find it.
        Element[] boxes = [Box("a"), Box("b"), Box("c"), Box("d")];
        var column = new Column { Content = boxes };
        var list = new ScrollView { Width = 300, Height = 300, Content = [column] };
        // Folds a run of scroll events into one line: a repeat is written as an empty line, which
        // the next handler removes. It reads the last line, so something must have been heard
        // before the list scrolls.
        list.Scrolled += () => heard.Add(heard[^1] == "scrolled" ? "" : "scrolled");
        list.Scrolled += () => heard.RemoveAll(line => line == "");
        return list;
    }

    private Element Raised()
    {
        Element box = Box("a");
        var dimmer = new Dimmer(Color.Black);
        Element group = Group(box, dimmer);
        // The dimmer was attached after the box and covers it until this call lifts the box above
        // it.
        dimmer.Raise(box);
        return group;
    }
}
