using System.Numerics;
using System.Runtime.CompilerServices;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui.Painting;
using Brightloom.Engine.Ui.Pointing;

namespace Brightloom.Engine.Ui;

/// <summary>
/// A rectangle of the interface, in design units with Y down. Its children lie on top of each other, each at its
/// <see cref="Anchor"/>; <see cref="Row"/>, <see cref="Column"/> and <see cref="Grid"/> put them side by side. Describe a
/// screen as a tree of these and put it below a <see cref="Canvas"/>; what it does belongs into components.
/// </summary>
public class Element(string name = "") : SceneObject(name)
{
    private Touch? touch;
    private Keys? keys;
    private MeasureCache measured;
    private bool mustArrange = true;
    private bool mustArrangeBelow;

    /// <summary>It got another size; its content is laid out already.</summary>
    public event Action? Resized;

    public Length Width { get; set => Set(ref field, value, Change.Place); }

    public Length Height { get; set => Set(ref field, value, Change.Place); }

    /// <summary>The least it takes up whatever its content is.</summary>
    public Vector2 MinSize { get; set => Set(ref field, value, Change.Place); }

    /// <summary>The most it takes up, also when it fills its parent.</summary>
    public Vector2 MaxSize { get; set => Set(ref field, value, Change.Place); } = new(float.MaxValue);

    /// <summary>Room kept free around it.</summary>
    public Edges Margin { get; set => Set(ref field, value, Change.Place); }

    /// <summary>Room kept free between its edge and its children.</summary>
    public Edges Padding { get; set => Set(ref field, value, Change.Content); }

    /// <summary>Where it stands in the room its parent has for it; see <see cref="Layout.At"/>.</summary>
    public Vector2 Anchor { get; set => Set(ref field, value, Change.Place); } = At.Center;

    /// <summary>Shown this far from its place. Nothing else moves for it, so use it for motion.</summary>
    public Vector2 Offset { get; set => Set(ref field, value, Change.Look); }

    public Vector2 Scale { get; set => Set(ref field, value, Change.Look); } = Vector2.One;

    /// <summary>In degrees, clockwise.</summary>
    public float Rotation { get; set => Set(ref field, value, Change.Look); }

    /// <summary>The point that stays where it is when it is scaled or turned, as a share of its size.</summary>
    public Vector2 Pivot { get; set => Set(ref field, value, Change.Look); } = At.Center;

    /// <summary>From 0 to 1, for all below it too.</summary>
    public float Opacity { get; set => Set(ref field, value, Change.Look); } = 1;

    /// <summary>Hides what sticks out of it.</summary>
    public bool Clips { get; set => Set(ref field, value, Change.Look); }

    /// <summary>Off: controls in it are seen and still cover what is behind, but don't react.</summary>
    public bool Interactable { get; set => Set(ref field, value, Change.Look); } = true;

    /// <summary>It is <see cref="Interactable"/>, and so is everything above it.</summary>
    public bool IsUsable
    {
        get
        {
            for (Element? at = this; at is not null; at = at.Parent as Element)
            {
                if (!at.Interactable)
                {
                    return false;
                }
            }

            return true;
        }
    }

    /// <summary>Off: the pointer goes through it and everything in it.</summary>
    public bool BlocksInput { get; set; } = true;

    /// <summary>A pointer on it doesn't reach what is behind, as with a panel. Whatever listens to <see cref="Touch"/> is solid too.</summary>
    public bool Solid { get; set; }

    /// <summary>What the pointer does on it.</summary>
    public Touch Touch => touch ??= new Touch();

    /// <summary>What the keyboard does on it.</summary>
    public Keys Keys => keys ??= new Keys();

    /// <summary>Its place within its parent as it was last laid out, without <see cref="Offset"/>.</summary>
    public Rect Frame { get; private set; }

    public Vector2 Size => Frame.Size;

    public Canvas? Canvas
    {
        get
        {
            SceneObject? at = this;
            while (at is not null and not Ui.Canvas)
            {
                at = at.Parent;
            }

            return (Canvas?)at;
        }
    }

    /// <summary>Children, described in place: <c>Content = [new Label("Hello"), icon]</c>. A null is left out.</summary>
    public ReadOnlySpan<Element?> Content
    {
        init
        {
            foreach (Element? child in value)
            {
                if (child is not null)
                {
                    ContentHolder.Attach(child);
                }
            }
        }
    }

    /// <summary>Components, described in place.</summary>
    public ReadOnlySpan<Component?> Logic
    {
        init
        {
            foreach (Component? component in value)
            {
                if (component is not null)
                {
                    Add(component);
                }
            }
        }
    }

    /// <summary>Catches the pointer.</summary>
    internal bool IsSolid => Solid || touch is not null;

    internal Touch? TouchIfAny => touch;

    internal Keys? KeysIfAny => keys;

    internal Matrix3x2 ToParent => Transforming.Around(Frame.Position + Offset, Size * Pivot, Scale, Rotation);

    internal bool MustArrange => mustArrange || mustArrangeBelow;

    /// <summary>Shown above a dimmer instead of at its own depth.</summary>
    internal Dimmer? RaisedBy { get; set => Set(ref field, value, Change.Look); }

    /// <summary>Where <see cref="Content"/> goes; a control with parts of its own names one of them.</summary>
    protected virtual Element ContentHolder => this;

    /// <summary>Its size never follows from its content, so a change inside doesn't touch its surroundings.</summary>
    protected virtual bool SizeIsGiven => Width.IsFixed && Height.IsFixed;

    /// <summary>May be given less than it wants where a row is too long.</summary>
    protected internal virtual bool Yields => Width.IsFit;

    /// <summary>How big it wants to be when it is offered <paramref name="room"/>, which may be endless.</summary>
    public Vector2 Measure(Vector2 room)
    {
        if (measured.TryGet(room, out Vector2 known))
        {
            return known;
        }

        var offered = new Vector2(Width.IsFixed ? Width.Units : room.X, Height.IsFixed ? Height.Units : room.Y);
        Vector2 size = Vector2.Min(offered, MaxSize);
        if (!Width.IsFixed || !Height.IsFixed)
        {
            Vector2 content = MeasureContent(Vector2.Max(size - Padding.Size, Vector2.Zero)) + Padding.Size;
            size = new Vector2(Width.IsFixed ? size.X : content.X, Height.IsFixed ? size.Y : content.Y);
        }

        size = Vector2.Max(Vector2.Min(size, MaxSize), MinSize);
        measured.Keep(room, size);
        return size;
    }

    /// <summary>Brings every place up to date at once, for code that needs to know them now instead of at the end of the step.</summary>
    public void LayOutNow() => Canvas?.LayOut();

    /// <summary>From its own units to those of the whole canvas.</summary>
    public Matrix3x2 ToCanvas()
    {
        Matrix3x2 sum = ToParent;
        for (var above = Parent as Element; above is not null; above = above.Parent as Element)
        {
            sum *= above.ToParent;
        }

        return sum;
    }

    /// <summary>From units of the canvas, as the pointer has them, to its own.</summary>
    public Vector2 FromCanvas(Vector2 point) => Matrix3x2.Invert(ToCanvas(), out Matrix3x2 inverse)
        ? Vector2.Transform(point, inverse)
        : new Vector2(float.NegativeInfinity);

    /// <summary>Its place on the whole canvas, with all motion; where it is turned, the room it takes up.</summary>
    public Rect BoundsOnCanvas() => Transforming.Bounds(new Rect(0, 0, Size.X, Size.Y), ToCanvas());

    /// <summary>Takes its place and lays out its inside where that is needed.</summary>
    internal void Arrange(Rect frame)
    {
        bool resized = frame.Size != Frame.Size;
        Frame = frame;
        if (mustArrange || resized)
        {
            mustArrange = false;
            mustArrangeBelow = false;
            ArrangeContent(Padding.Inside(new Rect(0, 0, frame.Width, frame.Height)));
        }
        else if (mustArrangeBelow)
        {
            mustArrangeBelow = false;
            for (int i = 0; i < Children.Count; i++)
            {
                if (Children[i] is Element { Active: true } child)
                {
                    child.Arrange(child.Frame);
                }
            }
        }

        if (resized)
        {
            Resized.Raise();
        }
    }

    /// <summary>Whether a place in its own units lies on it.</summary>
    protected internal virtual bool Covers(Vector2 point) => new Rect(0, 0, Size.X, Size.Y).Contains(point);

    /// <summary>Paints what lies below its children.</summary>
    protected internal virtual void Paint(Painter painter)
    {
    }

    /// <summary>The size its children need when they are offered <paramref name="room"/>.</summary>
    protected virtual Vector2 MeasureContent(Vector2 room)
    {
        Vector2 most = Vector2.Zero;
        for (int i = 0; i < Children.Count; i++)
        {
            if (Children[i] is Element { Active: true, Exists: true } child)
            {
                most = Vector2.Max(most, child.Measure(Vector2.Max(room - child.Margin.Size, Vector2.Zero)) + child.Margin.Size);
            }
        }

        return most;
    }

    /// <summary>Gives every child its place within <paramref name="room"/>.</summary>
    protected virtual void ArrangeContent(Rect room)
    {
        for (int i = 0; i < Children.Count; i++)
        {
            if (Children[i] is Element { Active: true, Exists: true } child)
            {
                child.ArrangeWithin(room);
            }
        }
    }

    /// <summary>Takes its place in the room a parent has for it: filled, or at its anchor.</summary>
    protected internal void ArrangeWithin(Rect room)
    {
        room = Margin.Inside(room);
        Vector2 size = Width.IsFill && Height.IsFill ? room.Size : Measure(room.Size);
        size = new Vector2(Width.IsFill ? room.Width : size.X, Height.IsFill ? room.Height : size.Y);
        Arrange(At.Place(room, Vector2.Max(Vector2.Min(size, MaxSize), MinSize), Anchor));
    }

    /// <summary>For setters: an equal value does nothing, one that isn't finite is refused, another has its consequences.</summary>
    protected void Set<T>(ref T stored, T value, Change change, [CallerMemberName] string property = "")
    {
        if (EqualityComparer<T>.Default.Equals(stored, value))
        {
            return;
        }

        if ((value is float number && !float.IsFinite(number))
            || (value is Vector2 pair && !float.IsFinite(pair.X + pair.Y))
            || (value is Edges edges && !float.IsFinite(edges.Left + edges.Top + edges.Right + edges.Bottom)))
        {
            throw new ArgumentException($"{property} of {this} can't be {value}: give a finite number.");
        }

        stored = value;
        Invalidate(change);
    }

    /// <summary>Says what has to be done again at the end of the step.</summary>
    protected internal void Invalidate(Change change)
    {
        bool spreads = change != Change.Look;
        for (Element? at = this; at is not null; at = at.Parent as Element)
        {
            if (spreads)
            {
                at.measured.Clear();
                at.mustArrange = true;
                spreads = !at.SizeIsGiven || (at == this && change == Change.Place);
            }
            else if (change != Change.Look)
            {
                at.mustArrangeBelow = true;
            }

            if (at is Canvas canvas)
            {
                canvas.MustPaint = true;
            }
        }
    }

    protected override void OnTreeChanged() => Invalidate(Change.Place);
}
