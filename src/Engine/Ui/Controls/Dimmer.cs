using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui.Painting;

namespace Brightloom.Engine.Ui.Controls;

/// <summary>
/// Darkens everything behind it and keeps the pointer from it. A clear hole lets the player see and touch one place;
/// raised elements are shown above it without leaving theirs.
/// </summary>
public sealed class Dimmer : Element
{
    /// <summary>The shape of a <see cref="Hole"/> that isn't told another one.</summary>
    public const string RoundedRect = "Ui/hole";

    /// <summary>Of the hole's corners.</summary>
    private const float HoleRadius = 36;
    private readonly List<Element> raised = [];

    public Dimmer(Color color)
    {
        Color = color;
        Width = Length.Fill;
        Height = Length.Fill;
        Solid = true;
        Add(new Life(this));
    }

    public Color Color { get; set => Set(ref field, value, Change.Look); }

    /// <summary>In its own units; null for none.</summary>
    public Rect? Hole { get; set => Set(ref field, value, Change.Look); }

    /// <summary>A white picture that leaves out what is clear. The hole is its size.</summary>
    public string HoleShape { get; set => Set(ref field, value, Change.Look); } = RoundedRect;

    public IReadOnlyList<Element> Raised => raised;

    /// <summary>What is raised can be used, not only seen.</summary>
    public bool RaisedAreInReach { get; init; } = true;

    /// <summary>Puts the hole around an element, with some air.</summary>
    public void ClearAround(Element element, float air = 16)
    {
        element.LayOutNow();
        Clear(element.BoundsOnCanvas().Shrink(-air));
    }

    /// <param name="place">The hole, in units of the canvas.</param>
    public void Clear(Rect place)
    {
        Vector2 corner = FromCanvas(place.Position);
        Hole = new Rect(corner.X, corner.Y, place.Width, place.Height);
    }

    /// <summary>Shows a control above the darkness until the dimmer is gone.</summary>
    public void Raise(Element element)
    {
        element.RaisedBy?.Lower(element);
        raised.Add(element);
        element.RaisedBy = this;
        Invalidate(Change.Look);
    }

    public void Lower(Element element)
    {
        if (raised.Remove(element))
        {
            element.RaisedBy = null;
            Invalidate(Change.Look);
        }
    }

    protected internal override bool Covers(Vector2 point) => base.Covers(point) && Hole?.Contains(point) != true;

    protected internal override void Paint(Painter painter)
    {
        var whole = new Rect(0, 0, Size.X, Size.Y);
        if (Hole is { } hole && whole.Intersect(hole) is { IsEmpty: false } seen)
        {
            painter.Fill(whole with { Height = seen.Y }, Color);
            painter.Fill(new Rect(0, seen.Bottom, whole.Width, whole.Height - seen.Bottom), Color);
            painter.Fill(new Rect(0, seen.Y, seen.X, seen.Height), Color);
            painter.Fill(new Rect(seen.Right, seen.Y, whole.Width - seen.Right, seen.Height), Color);
            Picture frame = painter.Pictures.Get(HoleShape);
            painter.Draw(frame, hole, Color, HoleRadius / Math.Max(frame.Slice.X, 1), seen);
        }
        else
        {
            painter.Fill(whole, Color);
        }

        foreach (Element element in raised)
        {
            painter.PaintRaised(element);
        }

        if (raised.Count > 0)
        {
            // They may move with a canvas of their own, which doesn't know of this one.
            Invalidate(Change.Look);
        }
    }

    private sealed class Life(Dimmer dimmer) : Component
    {
        protected internal override void OnDisabled()
        {
            while (dimmer.raised.Count > 0)
            {
                dimmer.Lower(dimmer.raised[^1]);
            }
        }
    }
}
