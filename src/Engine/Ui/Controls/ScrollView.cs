using System.Numerics;
using Brightloom.Engine.Input;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui.Painting;
using Brightloom.Engine.Ui.Pointing;

namespace Brightloom.Engine.Ui.Controls;

/// <summary>
/// A window onto content that is longer than it: drag, throw, wheel and keys move it. For many equal rows use
/// <see cref="ScrollList{TCell}"/>, which only has those that are seen.
/// </summary>
public class ScrollView : Element
{
    private const float UnitsPerNotch = 190;

    private static readonly Channel<ScrollView, float> PositionChannel =
        Channel.Of<ScrollView>("position", view => view.Position, (view, value) => view.Position = value);

    private readonly Element page;
    private readonly ScrollThumb thumb;
    private readonly ScrollGlide glide;
    private float wheelGoal;
    private Tween moving;

    public ScrollView(bool horizontal = false)
        : this(horizontal, new Element("Page"))
    {
    }

    private protected ScrollView(bool horizontal, Element page)
    {
        IsHorizontal = horizontal;
        this.page = page;
        Attach(page);
        thumb = Attach(new ScrollThumb(this));
        Clips = true;
        Solid = true;
        glide = Add(new ScrollGlide(this));
        Touch.PressedInside += _ => Hold();
        Touch.DragStarted += _ => glide.StartDrag();
        Touch.Dragged += action => glide.Drag(Along(action.Moved));
        Touch.DragEnded += _ => glide.EndDrag();
        Touch.WheelTurned += action => Turn(-action.Wheel * UnitsPerNotch);
        Keys.Typed = Type;
    }

    /// <summary>It moved, by whatever means.</summary>
    public event Action? Scrolled;

    public bool IsHorizontal { get; }

    /// <summary>How far the content is scrolled, from 0 to <see cref="End"/>; beyond while the player pulls it over an end.</summary>
    public float Position
    {
        get;
        set
        {
            if (field == value)
            {
                return;
            }

            Set(ref field, value, Change.Look);
            page.Offset = IsHorizontal ? new Vector2(-value, 0) : new Vector2(0, -value);
            OnScrolled();
            Scrolled.Raise();
        }
    }

    /// <summary>The position at which the last of the content is seen.</summary>
    public float End => Math.Max(0, Along(page.Size) - ViewLength);

    /// <summary>It comes to rest only at whole multiples of this; 0 for anywhere.</summary>
    public float Snap { get; set; }

    /// <summary>The player can't move it; code still can.</summary>
    public bool Locked { get; set; }

    public bool IsHeld => glide.IsHeld;

    internal float ViewLength => Along(View.Size);

    /// <summary>Where the content is seen: not beneath what lies over the padding, such as an awning.</summary>
    internal Rect ViewOnCanvas => Transforming.Bounds(View, ToCanvas());

    private Rect View => Padding.Inside(new Rect(0, 0, Size.X, Size.Y));

    protected override Element ContentHolder => page;

    /// <summary>Moves there, at most to an end.</summary>
    public Tween ScrollTo(float position, float seconds = 0.3f)
    {
        glide.Stop();
        wheelGoal = Math.Clamp(position, 0, End);
        if (seconds > 0 && Position != wheelGoal)
        {
            moving = this.Tween(PositionChannel, wheelGoal).For(seconds).Ease(Ease.OutCubic).Unscaled();
            return moving;
        }

        moving.Stop();
        Position = wheelGoal;
        return default;
    }

    /// <summary>Moves until an element of the content is in the middle, or as near to it as the ends allow.</summary>
    public Tween ScrollTo(Element element, float seconds = 0.3f) =>
        ScrollTo(Along(FindInContent(element).Center) - (ViewLength / 2), seconds);

    /// <summary>Moves until an element of the content is the first that is seen, or as near to it as the end allows.</summary>
    public Tween ScrollToStartOf(Element element, float seconds = 0.3f) => ScrollTo(Along(FindInContent(element).Position), seconds);

    /// <summary>Where it should rest when it would come to a stand at a position.</summary>
    internal float RestNear(float position)
    {
        position = Math.Clamp(position, 0, End);
        return Snap > 0 ? Math.Min(MathF.Round(position / Snap) * Snap, End) : position;
    }

    internal bool ShowsWhole(Element element)
    {
        Rect bounds = element.BoundsOnCanvas();
        return bounds.Intersect(ViewOnCanvas) == bounds;
    }

    /// <summary>Whether there is more of the content that way.</summary>
    internal bool CanScroll(Vector2 way) => !Locked && (Along(way) > 0 ? Position < End - 1 : Along(way) < 0 && Position > 1);

    protected float Along(Vector2 vector) => IsHorizontal ? vector.X : vector.Y;

    protected virtual void OnScrolled()
    {
    }

    /// <summary>Wants no more than its content, but takes whatever it is given.</summary>
    protected override Vector2 MeasureContent(Vector2 room) =>
        page.Measure(IsHorizontal ? room with { X = float.PositiveInfinity } : room with { Y = float.PositiveInfinity });

    protected override void ArrangeContent(Rect room)
    {
        Vector2 endless = IsHorizontal ? new Vector2(float.PositiveInfinity, room.Height) : new Vector2(room.Width, float.PositiveInfinity);
        Vector2 wanted = page.Measure(endless);
        page.Arrange(IsHorizontal
            ? new Rect(room.X, room.Y, Math.Max(wanted.X, room.Width), room.Height)
            : new Rect(room.X, room.Y, room.Width, Math.Max(wanted.Y, room.Height)));
        thumb.ArrangeWithin(room);
        Touch.Drags = End == 0 || Locked ? DragAxis.None : IsHorizontal ? DragAxis.Horizontal : DragAxis.Vertical;
        if (!IsHeld && !moving.IsRunning)
        {
            Position = Math.Clamp(Position, 0, End);
        }
    }

    /// <summary>In the units of the content, so it is right also while the view itself grows into its place.</summary>
    private Rect FindInContent(Element element)
    {
        LayOutNow();
        Rect bounds = element.BoundsOnCanvas();
        Vector2 start = page.FromCanvas(bounds.Position);
        Vector2 size = page.FromCanvas(bounds.Position + bounds.Size) - start;
        return new Rect(start.X, start.Y, size.X, size.Y);
    }

    /// <summary>A finger on moving content stops it, and doesn't choose what happens to be below.</summary>
    private void Hold()
    {
        if (Locked)
        {
            return;
        }

        bool wasMoving = moving.IsRunning || glide.IsFast;
        moving.Stop();
        glide.Stop();
        if (wasMoving)
        {
            Canvas?.Ui.Pointer.CancelClick();
        }
    }

    private void Turn(float way)
    {
        if (!Locked && End > 0)
        {
            float from = moving.IsRunning ? wheelGoal : Position;
            ScrollTo(Snap > 0 ? RestNear(from + (MathF.Sign(way) * Snap)) : from + way, 0.2f);
        }
    }

    private bool Type(InputEvent happened)
    {
        if (happened.Kind != InputEventKind.KeyDown || Locked || End == 0)
        {
            return false;
        }

        float page = ViewLength * 0.85f;
        float way = happened.Key switch
        {
            Key.PageDown or Key.Space => page,
            Key.PageUp => -page,
            Key.Home => -End - page,
            Key.End => End + page,
            Key.Down when !IsHorizontal => UnitsPerNotch / 2,
            Key.Up when !IsHorizontal => -UnitsPerNotch / 2,
            Key.Right when IsHorizontal => UnitsPerNotch / 2,
            Key.Left when IsHorizontal => -UnitsPerNotch / 2,
            _ => 0,
        };
        if (way != 0)
        {
            Turn(way);
        }

        return way != 0;
    }
}
