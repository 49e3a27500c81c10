using System.Numerics;

namespace Brightloom.Engine.Ui.Pointing;

/// <summary>
/// Brings what the pointer does to the elements below it; see <see cref="Touch"/> for who gets what. An element that was
/// destroyed or switched off on the way hears nothing more.
/// </summary>
public sealed class Pointer
{
    /// <summary>A finger is never still: moving less than this is still a click.</summary>
    private const float DragDistance = 18;

    private readonly Func<Vector2, Element?> find;
    private Element? pressed;
    private Element? dragged;
    private Element? pressedOn;
    private Vector2 start;
    private bool isDown;
    private bool hasMovedAway;

    internal Pointer(Func<Vector2, Element?> find)
    {
        this.find = find;
    }

    /// <summary>In units of the canvas; outside of it until the pointer first comes.</summary>
    public Vector2 Position { get; private set; } = -Vector2.One;

    /// <summary>The front-most element below the pointer, whether it is pressed or not.</summary>
    public Element? Over { get; private set; }

    /// <summary>Takes the press or drag under way from whoever has it, as when a window opens below the finger.</summary>
    public void Cancel()
    {
        isDown = false;
        Element? drag = dragged;
        dragged = null;
        Raise(drag, TouchKind.DragEnded, new PointerAction(Position, Start: start));
        CancelClick();
    }

    /// <summary>The press under way will be no click, but may still become a drag: stopping a list isn't choosing a row.</summary>
    public void CancelClick()
    {
        Element? press = pressed;
        pressed = null;
        Raise(press, TouchKind.Released, new PointerAction(Position, Start: start));
    }

    internal void Press(Vector2 at)
    {
        Cancel();
        LookBelow(at);
        (isDown, hasMovedAway, start) = (true, false, at);
        pressedOn = Over;
        pressed = Listener(Over) is { IsUsable: true } listener ? listener : null;
        var action = new PointerAction(at, Start: start);
        for (Element? element = Over; element is not null; element = element.Parent as Element)
        {
            Raise(element, TouchKind.PressedInside, action);
        }

        Raise(pressed, TouchKind.Pressed, action);
    }

    internal void Move(Vector2 to)
    {
        Vector2 moved = to - Position;
        LookBelow(to);
        if (isDown && !hasMovedAway && Vector2.Distance(start, to) > DragDistance)
        {
            hasMovedAway = true;
            moved = to - start;
            StartDrag(moved);
        }

        Raise(dragged, TouchKind.Dragged, new PointerAction(to, moved, start));
    }

    internal void Release(Vector2 at)
    {
        Move(at);
        Element? press = pressed;
        bool isClick = press is not null && dragged is null && Listener(Over) == press;
        Cancel();
        if (isClick)
        {
            Raise(press, TouchKind.Clicked, new PointerAction(at, Start: start));
        }
    }

    internal void TurnWheel(Vector2 at, float notches)
    {
        LookBelow(at);
        for (Element? element = Over; element is not null; element = element.Parent as Element)
        {
            if (element.TouchIfAny is { HearsWheel: true })
            {
                Raise(element, TouchKind.WheelTurned, new PointerAction(at, Wheel: notches));
                return;
            }
        }
    }

    private static void Raise(Element? element, TouchKind kind, in PointerAction action)
    {
        // Whoever heard a beginning also hears its end, or a button would stay down.
        bool isEnd = kind is TouchKind.Released or TouchKind.Exited or TouchKind.DragEnded;
        if (element is not { Exists: true, TouchIfAny: { } touch } || (!isEnd && element is not { IsActive: true, IsUsable: true }))
        {
            return;
        }

        touch.Raise(kind, action);
    }

    /// <summary>Who a press belongs to: the nearest that listens. A solid panel keeps it from what the panel lies on.</summary>
    private static Element? Listener(Element? from)
    {
        Element? element = from;
        while (element is { IsSolid: false })
        {
            element = element.Parent as Element;
        }

        return element?.TouchIfAny is null ? null : element;
    }

    private static Element? Dragger(Element? from, DragAxis axis)
    {
        for (Element? element = from; element is not null; element = element.Parent as Element)
        {
            if (element.TouchIfAny is { } touch && (touch.Drags == axis || touch.Drags == DragAxis.Any))
            {
                return element;
            }
        }

        return null;
    }

    private void StartDrag(Vector2 way)
    {
        Element? taker = Dragger(pressedOn, Math.Abs(way.X) > Math.Abs(way.Y) ? DragAxis.Horizontal : DragAxis.Vertical);
        if (taker is null)
        {
            return;
        }

        var action = new PointerAction(Position, way, start);
        if (taker != pressed)
        {
            CancelClick();
        }

        dragged = taker;
        Raise(taker, TouchKind.DragStarted, action);
    }

    private void LookBelow(Vector2 at)
    {
        Position = at;
        Element? before = Over;
        Element? now = find(at);
        if (before != now)
        {
            Over = now;
            TellWay(before, now, TouchKind.Exited);
            TellWay(now, before, TouchKind.Entered);
        }
    }

    /// <summary>Entering a button in a panel doesn't leave the panel: only what the other place isn't part of hears of it.</summary>
    private void TellWay(Element? from, Element? other, TouchKind kind)
    {
        for (Element? element = from; element is not null && !element.Contains(other); element = element.Parent as Element)
        {
            Raise(element, kind, new PointerAction(Position));
        }
    }
}
