/*
 * Lays out rows and columns with the same code: Turn swaps the axes for a column, so that X runs
 * along the line and Y across it. Share asks the children for their wishes and has Line divide the
 * room; MeasureContent and ArrangeContent then walk the same children in the same order to match
 * them with the slots. These lie in one array per stack, so a result holds only until the next
 * Share.
 */
using System.Numerics;
using Brightloom.Engine.Maths;

namespace Brightloom.Engine.Ui.Layout;

/// <summary>
/// Children side by side: a <see cref="Row"/> or a <see cref="Column"/>. Across the line each child stands at its anchor or
/// fills. Where the line is too short, children without a fixed size give way, which makes their texts wrap or shrink.
/// </summary>
public abstract class Stack : Element
{
    private readonly bool upright;
    private Slot[] slots = [];

    private protected Stack(bool upright, float spacing)
    {
        this.upright = upright;
        Spacing = spacing;
    }

    public float Spacing { get; set => Set(ref field, value, Change.Content); }

    public Justify Justify { get; set => Set(ref field, value, Change.Content); }

    protected override Vector2 MeasureContent(Vector2 room)
    {
        Vector2 turned = Turn(room);
        Span<Slot> places = Share(turned);
        float along = Spacing * Math.Max(0, places.Length - 1);
        float across = 0;
        int place = 0;
        for (int i = 0; i < Children.Count; i++)
        {
            if (Children[i] is Element { Active: true, Exists: true } child)
            {
                Slot slot = places[place++];
                // A growing child counts with no more than its wish, or a stack that is merely
                // asked for its size would claim the whole room.
                along += slot.Grows > 0 ? Math.Min(slot.Wish, slot.Length) : slot.Length;
                // Asked again at its final length, since a text made narrower in a row may wrap
                // and get higher.
                across = Math.Max(across, Turn(MeasureWithin(child, upright ? Endless(room) : room with { X = slot.Length })).Y);
            }
        }

        return Turn(new Vector2(along, across));
    }

    protected override void ArrangeContent(Rect room)
    {
        Span<Slot> places = Share(Turn(room.Size));
        int place = 0;
        for (int i = 0; i < Children.Count; i++)
        {
            if (Children[i] is Element { Active: true, Exists: true } child)
            {
                Slot slot = places[place++];
                child.ArrangeWithin(upright
                    ? new Rect(room.X, room.Y + slot.Start, room.Width, slot.Length)
                    : new Rect(room.X + slot.Start, room.Y, slot.Length, room.Height));
            }
        }
    }

    /// <summary>
    /// Margins come off the room before asking and go back onto the answer, so callers reckon in
    /// outer sizes.
    /// </summary>
    private static Vector2 MeasureWithin(Element child, Vector2 room) =>
        child.Measure(Vector2.Max(room - child.Margin.Size, Vector2.Zero)) + child.Margin.Size;

    /// <summary>The room without an end along the line, where nothing has to give way.</summary>
    private Vector2 Endless(Vector2 room) =>
        upright ? room with { Y = float.PositiveInfinity } : room with { X = float.PositiveInfinity };

    /// <summary>
    /// Its own inverse, which Share uses to undo the turn of its caller.
    /// </summary>
    private Vector2 Turn(Vector2 size) => upright ? new Vector2(size.Y, size.X) : size;

    private Span<Slot> Share(Vector2 room)
    {
        if (slots.Length < Children.Count)
        {
            slots = new Slot[Math.Max(Children.Count, 4)];
        }

        int count = 0;
        for (int i = 0; i < Children.Count; i++)
        {
            if (Children[i] is Element { Active: true, Exists: true } child)
            {
                Length length = upright ? child.Height : child.Width;
                // Only in a row can a child yield; in a column that is too short, those that don't
                // fill keep their wish and run past the end.
                slots[count++] = new Slot
                {
                    Wish = Turn(MeasureWithin(child, Endless(Turn(room)))).X,
                    Grows = length.IsFill ? length.Weight : 0,
                    Yields = !upright && child.Yields,
                };
            }
        }

        Span<Slot> used = slots.AsSpan(0, count);
        // In an endless line a share of the rest would be infinite, so each slot gets its wish and
        // Start stays 0.
        if (float.IsFinite(room.X))
        {
            Line.Share(used, room.X, Spacing, Justify);
        }
        else
        {
            foreach (ref Slot slot in used)
            {
                slot.Length = slot.Wish;
            }
        }

        return used;
    }
}
