using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Input;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui.Pointing;

namespace Brightloom.Engine.Ui;

/// <summary>
/// The interface as a whole: every canvas that is shown, and the way of the player's input to them.
/// </summary>
public sealed class UiHost
{
    private readonly PlayerInput input;
    private readonly List<Canvas> canvases = [];
    private readonly KeyWalk walk;
    private readonly OnceLog log = new();

    public UiHost(Platform platform, FrameClock clock, PlayerInput input)
    {
        this.input = input;
        Screen = platform.Screen;
        Pictures = platform.Pictures;
        Glyphs = platform.Glyphs;
        Clipboard = platform.Clipboard;
        Pointer = new Pointer(Find);
        Focus = new Focus(this);
        walk = new KeyWalk(this, clock, canvases);
    }

    /// <summary>A key that no element wanted, such as Escape while nothing is being typed.</summary>
    public event Action<InputEvent>? KeyUnclaimed;

    public Screen Screen { get; }

    public IPictures Pictures { get; }

    public IGlyphs Glyphs { get; }

    public IClipboard Clipboard { get; }

    public Pointer Pointer { get; }

    public Focus Focus { get; }

    /// <summary>The button where the player is by keys; null while they use the pointer or type, and after <see cref="Pointing.Focus.Conceal"/>.</summary>
    public Button? ButtonOfKeyboard => Focus.IsSeen ? walk.Here : null;

    /// <summary>The front-most solid element at a place of the canvas; null where the pointer reaches the game behind.</summary>
    public Element? Find(Vector2 point) => Find(point, but: null);

    /// <summary>A pointer could use it, if need be after scrolling it into sight.</summary>
    public bool CanReach(Element element) => CanReach(element, but: null);

    /// <param name="but">As if this weren't there.</param>
    internal Element? Find(Vector2 point, Element? but)
    {
        for (int i = canvases.Count - 1; i >= 0; i--)
        {
            if (HitTest.Find(canvases[i], point, but) is { } hit)
            {
                return hit;
            }
        }

        return null;
    }

    /// <param name="but">As if this weren't there.</param>
    internal bool CanReach(Element element, Element? but)
    {
        if (!element.IsActive || !element.IsUsable)
        {
            return false;
        }

        return element.Contains(Find(element.BoundsOnCanvas().Center, but))
            || (element.FindAbove<ScrollView>() is { } list && !list.ShowsWhole(element) && list.Contains(Find(list.ViewOnCanvas.Center, but)));
    }

    public bool IsHeld(Key key) => input.IsHeld(key);

    /// <summary>Brings everything the player did since the last step to its elements, one after the other.</summary>
    public void RouteInput()
    {
        Focus.Tell();

        // By index: a handler may report more, which belongs to the next step.
        for (int i = 0; i < input.Events.Count; i++)
        {
            try
            {
                Route(input.Events[i]);
            }
            catch (Exception exception)
            {
                log.Exception(exception, $"{input.Events[i].Kind} of the player");
            }
        }
    }

    /// <summary>Brings every place up to date; does nothing on a still screen.</summary>
    public void LayOut()
    {
        for (int i = 0; i < canvases.Count; i++)
        {
            try
            {
                canvases[i].LayOut();
            }
            catch (Exception exception)
            {
                log.Exception(exception, $"Layout of {canvases[i]}");
            }
        }
    }

    internal void Show(Canvas canvas)
    {
        int place = canvases.FindLastIndex(other => other.Order <= canvas.Order) + 1;
        canvases.Insert(place, canvas);
    }

    internal void Hide(Canvas canvas) => canvases.Remove(canvas);

    private void Route(InputEvent happened)
    {
        // Two quick taps may come in one step: the second one meets what the first has opened.
        LayOut();
        Vector2 at = happened.Position / Screen.Density;
        switch (happened.Kind)
        {
            case InputEventKind.PointerDown:
                Pointer.Press(at);
                Focus.FollowPress(Pointer.Over);
                break;
            case InputEventKind.PointerMove:
                Pointer.Move(at);
                break;
            case InputEventKind.PointerUp:
                Pointer.Release(at);
                break;
            case InputEventKind.Wheel:
                Pointer.TurnWheel(at, happened.Wheel);
                break;
            default:
                // Found anew: what the pointer came over may have changed since it moved.
                if (!Focus.Type(happened, Find(Pointer.Position), walk))
                {
                    KeyUnclaimed.Raise(happened);
                }

                break;
        }
    }
}
