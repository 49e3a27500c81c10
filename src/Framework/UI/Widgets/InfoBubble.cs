using System.Numerics;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Input;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui.Pointing;
using Brightloom.Engine.Ui;

namespace Brightloom.Framework.UI.Widgets;

/// <summary>
/// A small panel that pops out of what the player tapped and explains it. It goes when the player taps elsewhere, drags it,
/// turns the wheel over it or moves the pointer off it. One bubble may serve many places.
/// </summary>
public abstract class InfoBubble : Column
{
    private const float PopSeconds = 0.1f;
    private const float SmallScale = 0.1f;
    private const float DistanceFromTarget = 34;
    private const float DistanceFromEdge = 24;
    private Element? target;

    protected InfoBubble(float spacing = 12)
        : base(spacing)
    {
        Anchor = At.TopLeft;
        Solid = true;
        Touch.Drags = DragAxis.Any;
        Touch.DragStarted += _ => Hide();
        Touch.Exited += _ => Hide();
        Touch.WheelTurned += _ => Hide();
        Keys.TakesFocus = true;
        Keys.FocusLost += Hide;
        Keys.Typed = Type;
        Resized += Place;
        Add(new Follower(this));
    }

    /// <summary>True when it shows, false when it is gone.</summary>
    public event Action<bool>? VisibilityChanged;

    /// <summary>It stays, whatever the player does.</summary>
    public bool BlocksHiding { get; set; }

    public bool IsShown => target is not null;

    /// <summary>Where it points to what it explains: along its width, and on its lower or upper edge.</summary>
    protected (float X, bool IsBelow) Tip { get; private set => Set(ref field, value, Change.Look); }

    /// <summary>Pops out of an element. Nothing happens if it is there already.</summary>
    public void ShowAt(Element newTarget)
    {
        if (target == newTarget)
        {
            return;
        }

        Canvas canvas = newTarget.Canvas ?? throw new InvalidOperationException($"{newTarget} isn't on a canvas, so nothing can be shown beside it.");
        target = newTarget;
        Keys.Source = newTarget;
        Active = true;
        BlocksInput = true;
        canvas.Attach(this);
        LayOutNow();
        Place();
        Scale = new Vector2(SmallScale);
        this.ScaleTo(1).For(PopSeconds).Ease(Ease.OutBounce).Unscaled();
        if (!Contains(canvas.Ui.Focus.Place))
        {
            canvas.Ui.Focus.Set(this);
        }

        VisibilityChanged.Raise(true);
    }

    public void Hide()
    {
        if (BlocksHiding || target is null)
        {
            return;
        }

        target = null;
        BlocksInput = false;
        Canvas?.Ui.Focus.Leave(this);
        this.ScaleTo(SmallScale).For(PopSeconds).Ease(Ease.InBounce).Unscaled().Then(() =>
        {
            Active = false;
            VisibilityChanged.Raise(false);
        });
    }

    /// <summary>Enter leads to what the bubble offers, and Escape means only the bubble, not the window around.</summary>
    private bool Type(InputEvent happened)
    {
        if (happened is { Kind: InputEventKind.KeyDown, Key: Key.Escape } && IsShown && !BlocksHiding)
        {
            Hide();
            return true;
        }

        UiHost ui = Canvas!.Ui;
        if (happened is not { Kind: InputEventKind.KeyDown, Key: Key.Enter or Key.Space, Repeated: false } || FindBelow<Button>().Find(ui.CanReach) is not { } offer)
        {
            return false;
        }

        ui.Focus.Set(offer);
        return true;
    }

    /// <summary>Above what it explains, or below where the screen ends too soon; always wholly on the screen.</summary>
    private void Place()
    {
        if (target is null || Canvas is not { } canvas)
        {
            return;
        }

        Rect there = target.BoundsOnCanvas();
        float top = there.Y - DistanceFromTarget - Size.Y;
        bool isAbove = top >= DistanceFromEdge;
        float left = Math.Clamp(there.Center.X - (Size.X / 2), DistanceFromEdge, Math.Max(DistanceFromEdge, canvas.Size.X - DistanceFromEdge - Size.X));
        Offset = new Vector2(left, isAbove ? top : there.Bottom + DistanceFromTarget);
        Tip = (there.Center.X - left, isAbove);
        Pivot = new Vector2(Tip.X / Math.Max(Size.X, 1), isAbove ? 1 : 0);
    }

    private sealed class Follower(InfoBubble bubble) : Component, ILateUpdated
    {
        public void LateUpdate(FrameClock clock)
        {
            if (bubble.target is { IsActive: false })
            {
                bubble.BlocksHiding = false;
                bubble.Hide();
            }

            bubble.Place();
        }
    }
}

/// <summary>Makes a button explain itself.</summary>
public sealed class TapForInfoBubble(InfoBubble bubble) : Component
{
    protected override void OnStart()
    {
        var button = (Button)Object;
        button.Clicked += () => bubble.ShowAt(button);
    }
}
