using System.Numerics;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Input;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui.Layout;

namespace Brightloom.Engine.Ui.Pointing;

/// <summary>
/// Lets the player do without a pointer: the arrow keys and WASD move the <see cref="Focus"/> from button to button, and
/// Enter or Space presses. Where the middle of the screen is open to the game behind, these keys belong to the game.
/// </summary>
internal sealed class KeyWalk(UiHost ui, FrameClock clock, IReadOnlyList<Canvas> canvases)
{
    /// <summary>A button straight ahead is preferred to one that is this much nearer, but to the side.</summary>
    private const float Sideways = 3;

    /// <summary>So much nearer must a button be that isn't in the same row or column; less if it almost is.</summary>
    private const float OutOfLine = 250;
    private const float AlmostInLine = 100;

    /// <summary>What is further to the side isn't ahead, unless it is far away in the direction of the key, too.</summary>
    private const float FarAside = 250;

    /// <summary>Whoever presses again so soon hasn't looked at what is there now.</summary>
    private const double HurrySeconds = 0.6;

    /// <summary>When the player last pressed on through what has no button to choose, such as rewards.</summary>
    private double ledOn = double.MinValue;

    /// <summary>The player ran through the game by keys and hasn't let go of all of them since: they choose nothing in what has opened.</summary>
    private bool isSteering;

    /// <summary>The button from which the keys go on. Who reads an explanation is still at the button they came from.</summary>
    public Button? Here => ui.Focus.Element switch
    {
        Button button => button,
        { KeysIfAny.Source: { } source } => (ui.Focus.IsSeen ? ui.Focus.LastButton : null) ?? source as Button,
        _ => null,
    };

    /// <summary>An explanation that has no other button to offer goes as soon as the keys do: what it covers is in reach.</summary>
    private Element? Going
    {
        get
        {
            Element? explanation = ui.Focus.Element;
            while (explanation is { KeysIfAny: not { Source: not null } })
            {
                explanation = explanation.Parent as Element;
            }

            return explanation?.FindBelow<Button>().Exists(button => button != ui.Focus.Element && ui.CanReach(button)) == false ? explanation : null;
        }
    }

    private Vector2 Middle => ui.Screen.Units / 2;

    /// <summary>True when the key was one to walk by, and there was somewhere to go.</summary>
    public bool Walk(InputEvent happened)
    {
        Vector2 way = happened is { Kind: InputEventKind.KeyDown, Repeated: false } ? WayOf(happened.Key) : Vector2.Zero;
        if (way == Vector2.Zero)
        {
            return false;
        }

        bool isGame = ui.Find(Middle) is null;
        isSteering = isGame || (isSteering && IsAnotherHeld(happened.Key));
        if (isSteering)
        {
            return !isGame;
        }

        List<Button> buttons = FindButtons();

        if (Here is not { } from)
        {
            return GoTo(ui.Focus.LastButton ?? First(buttons));
        }

        // Out of an explanation the keys lead to the button it belongs to, or on from there.
        if (Going is { KeysIfAny.Source: Button source } explanation && explanation.Contains(from))
        {
            if (IsAhead(from.BoundsOnCanvas(), source.BoundsOnCanvas(), way))
            {
                return GoTo(source);
            }

            from = source;
        }

        List<Button> seen = buttons.FindAll(IsInSight);
        if (from is Toggle { Group.Page: { } page } && IsBeside(from.BoundsOnCanvas(), page.BoundsOnCanvas(), way)
            && GoTo(Nearest(from, way, seen.FindAll(page.Contains))))
        {
            return true;
        }

        if (from.FindAbove<ScrollView>() is not { } list)
        {
            return GoTo(Next(from, way, seen));
        }

        // A list goes on until its end before the keys lead out of it.
        return GoTo(Next(from, way, buttons.FindAll(button => button.FindAbove<ScrollView>() == list)))
            || (!list.CanScroll(way) && GoTo(Next(from, way, seen)));
    }

    /// <summary>Enter or Space while no button has the focus: goes on where a tap anywhere does or where there is only one button, or shows what it would press.</summary>
    public bool Press(InputEvent happened)
    {
        if (happened is not { Kind: InputEventKind.KeyDown, Key: Key.Enter or Key.Space, Repeated: false } || ui.Find(Middle, Going) is not { } middle)
        {
            return false;
        }

        List<Button> buttons = FindButtons();
        if (FindPage(middle) is { } page)
        {
            if (page.IsUsable)
            {
                page.Click();
            }
        }
        else if (buttons is [{ Appeal: >= 0 } only])
        {
            only.Click();
        }
        else if (GoTo(ui.Focus.LastButton is { Appeal: >= 0 } last ? last : First(buttons)))
        {
            return true;
        }
        else
        {
            Vector2 rest = ui.Pointer.Position;
            ui.Pointer.Press(Middle);
            ui.Pointer.Release(Middle);
            ui.Pointer.Move(rest);
        }

        ledOn = clock.UnscaledNow;
        return true;
    }

    /// <summary>Enter or Space at a button was meant for what the player has just pressed on through, and so is the next one if it comes as soon.</summary>
    public bool CountsAsHurry()
    {
        bool isSoon = clock.UnscaledNow - ledOn < HurrySeconds;
        ledOn = isSoon ? clock.UnscaledNow : ledOn;
        return isSoon;
    }

    private static Vector2 WayOf(Key key) => key switch
    {
        Key.Up or Key.W => -Vector2.UnitY,
        Key.Down or Key.S => Vector2.UnitY,
        Key.Left or Key.A => -Vector2.UnitX,
        Key.Right or Key.D => Vector2.UnitX,
        _ => Vector2.Zero,
    };

    private bool IsAnotherHeld(Key pressed) => Enum.GetValues<Key>().Any(key => key != pressed && WayOf(key) != Vector2.Zero && ui.IsHeld(key));

    private static Button? Next(Button from, Vector2 way, List<Button> buttons)
    {
        Rect start = from.BoundsOnCanvas();
        List<Button> ahead = buttons.FindAll(button =>
            button != from && IsAhead(start, button.BoundsOnCanvas(), way) && !IsTabElsewhere(button, from, way));

        // Who goes along a row stays in it, also past a button that can't be used now.
        List<Button> inLine = ahead.FindAll(button => Vector2.Dot(Gap(start, button.BoundsOnCanvas()), Vector2.One - Vector2.Abs(way)) == 0);
        Button? next = Nearest(from, way, from.Parent is Stack row && inLine.Exists(button => button.Parent == row) ? inLine : ahead);

        // A page leads back to its own tab, even if another is nearer.
        return next is Toggle { Group: { Page: { } page } tabs } && page.Contains(from) ? tabs.Tab : next;
    }

    private static Button? Nearest(Button from, Vector2 way, List<Button> buttons) =>
        buttons.MinBy(button => Distance(from.BoundsOnCanvas(), button.BoundsOnCanvas(), way));

    /// <summary>A row of tabs below a page isn't to the left of what is on it, however far it reaches.</summary>
    private static bool IsTabElsewhere(Button button, Button from, Vector2 way) => button is Toggle { Group.Page: { } page } && page.Contains(from)
        && !IsBeside(button.BoundsOnCanvas(), page.BoundsOnCanvas(), -way);

    /// <summary>The page of a tab begins where the tab ends, or almost.</summary>
    private static bool IsBeside(Rect tab, Rect page, Vector2 way) =>
        Vector2.Dot(page.Center - tab.Center, way) > Vector2.Dot((tab.Size + page.Size) / 2, Vector2.Abs(way)) - AlmostInLine;

    /// <summary>Not what lies in a corner far away, such as a tab at the bottom that reaches further to the left.</summary>
    private static bool IsAhead(Rect from, Rect to, Vector2 way)
    {
        Vector2 along = Vector2.Abs(way);
        Vector2 gap = Gap(from, to);
        return Vector2.Dot(to.Center - from.Center, way) > Vector2.Dot((from.Size + to.Size) / 4, along)
            && Vector2.Dot(gap, Vector2.One - along) <= Math.Max(FarAside, Vector2.Dot(gap, along) / 2);
    }

    /// <summary>Not a row that its list would have to scroll to.</summary>
    private static bool IsInSight(Button button) =>
        button.FindAbove<ScrollView>()?.ViewOnCanvas.Contains(button.BoundsOnCanvas().Center) != false;

    private static Vector2 Gap(Rect from, Rect to) =>
        Vector2.Max(Vector2.Abs(to.Center - from.Center) - ((from.Size + to.Size) / 2), Vector2.Zero);

    private static float Distance(Rect from, Rect to, Vector2 way)
    {
        Vector2 between = Vector2.Abs(to.Center - from.Center);
        Vector2 gap = Gap(from, to);
        Vector2 along = Vector2.Abs(way);
        Vector2 aside = Vector2.One - along;

        // Of several that are equally near, the one that is most in line.
        return Vector2.Dot(gap, along + (aside * Sideways)) + (Vector2.Dot(between, aside) * 0.1f)
            + (OutOfLine * Math.Min(1, Vector2.Dot(gap, aside) / AlmostInLine));
    }

    private Button? First(List<Button> buttons) => buttons.OrderByDescending(button => button.Appeal)
        .ThenBy(button => MathF.Round(Vector2.Distance(button.BoundsOnCanvas().Center, Middle)))
        .FirstOrDefault();

    private bool GoTo(Button? button)
    {
        if (button is null)
        {
            return false;
        }

        ui.Focus.Set(button);
        if (button.FindAbove<ScrollView>() is { } list && !list.ShowsWhole(button))
        {
            list.ScrollTo(button);
        }

        return true;
    }

    private List<Button> FindButtons()
    {
        Element? going = Going;
        return [.. canvases.SelectMany(canvas => canvas.FindBelow<Button>())
            .Where(button => !IsPage(button) && !button.KeysPassBy && ui.CanReach(button, going))];
    }

    /// <summary>The page may hold other buttons, one of them in the middle.</summary>
    private Button? FindPage(Element middle)
    {
        Button? at = middle.FindAbove<Button>();
        while (at is not null && !IsPage(at))
        {
            at = at.Parent?.FindAbove<Button>();
        }

        return at;
    }

    /// <summary>As wide as the screen, it isn't one of several to choose from: a tap beside the others presses it.</summary>
    private bool IsPage(Button button) => button.Size.X >= ui.Screen.Units.X;
}
