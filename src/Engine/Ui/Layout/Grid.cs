/*
 * Lays out children in two passes that have to agree: MeasureContent reports the size for a room,
 * ArrangeContent hands each child its cell. Both take the cell from CellSize and count only
 * children that are active and exist, so a hidden one leaves no hole. Place does the arithmetic
 * for a single cell and depends on nothing but its arguments.
 */
using System.Numerics;
using Brightloom.Engine.Maths;

namespace Brightloom.Engine.Ui.Layout;

/// <summary>
/// Children in rows of as many columns as given, all in cells of one size: the greatest that any of them wants, or an even
/// share of the width where <see cref="Stretches"/> is set. A last row that isn't full is justified.
/// </summary>
public class Grid(int columns, float spacing = 0) : Element
{
    /// <summary>
    /// At least 1, because rows and shares are found by dividing by it.
    /// </summary>
    public int Columns { get; } = Math.Max(1, columns);

    public float Spacing { get; } = spacing;

    /// <summary>Cells share the whole width.</summary>
    public bool Stretches { get; set => Set(ref field, value, Change.Content); }

    public Justify Justify { get; set => Set(ref field, value, Change.Content); }

    /// <summary>Where the cell of an index stands when <paramref name="count"/> of them are laid out.</summary>
    public static Vector2 Place(int index, int count, int columns, Vector2 cell, float spacing, Justify justify = Justify.Start)
    {
        int row = index / columns;
        // Cells that the row lacks: with 5 cells in 3 columns, index 3 is in row 1, which holds 2,
        // so 1 is missing. A full row lacks 0 and isn't indented; Between counts as Start.
        int missing = columns - Math.Min(columns, count - (row * columns));
        float free = missing * (cell.X + spacing);
        float indent = justify switch
        {
            Justify.Center => free / 2,
            Justify.End => free,
            _ => 0,
        };
        return new Vector2(indent + ((index % columns) * (cell.X + spacing)), row * (cell.Y + spacing));
    }

    protected override Vector2 MeasureContent(Vector2 room)
    {
        int count = CountChildren();
        if (count == 0)
        {
            return Vector2.Zero;
        }

        Vector2 cell = CellSize(room.X);
        // Rounds up: 7 children in 3 columns make (7 + 2) / 3 = 3 rows.
        int rows = (count + Columns - 1) / Columns;
        int wide = Stretches ? Columns : Math.Min(Columns, count);
        return new Vector2((wide * (cell.X + Spacing)) - Spacing, (rows * (cell.Y + Spacing)) - Spacing);
    }

    protected override void ArrangeContent(Rect room)
    {
        int count = CountChildren();
        Vector2 cell = CellSize(room.Width);
        // With fewer children than columns the block is only as wide as they are, so Place finds
        // nothing missing and Justify acts just once, through left.
        int columnsUsed = Math.Min(Columns, Math.Max(count, 1));
        float left = room.X + (Justify switch
        {
            Justify.Center => (room.Width - (columnsUsed * (cell.X + Spacing)) + Spacing) / 2,
            Justify.End => room.Width - (columnsUsed * (cell.X + Spacing)) + Spacing,
            _ => 0,
        });
        int index = 0;
        for (int i = 0; i < Children.Count; i++)
        {
            if (Children[i] is Element { Active: true, Exists: true } child)
            {
                Vector2 place = Place(index++, count, columnsUsed, cell, Spacing, Justify);
                child.ArrangeWithin(new Rect(left + place.X, room.Y + place.Y, cell.X, cell.Y));
            }
        }
    }

    private Vector2 CellSize(float width)
    {
        float share = Math.Max(0, (width - (Spacing * (Columns - 1))) / Columns);
        Vector2 most = Vector2.Zero;
        for (int i = 0; i < Children.Count; i++)
        {
            if (Children[i] is Element { Active: true, Exists: true } child)
            {
                var offered = new Vector2(Math.Max(0, share - child.Margin.Size.X), float.PositiveInfinity);
                most = Vector2.Max(most, child.Measure(offered) + child.Margin.Size);
            }
        }

        // A room of endless width has no share to give, so the widest child decides there even
        // when stretching.
        return Stretches && float.IsFinite(share) ? most with { X = share } : most;
    }

    private int CountChildren()
    {
        int count = 0;
        for (int i = 0; i < Children.Count; i++)
        {
            count += Children[i] is Element { Active: true, Exists: true } ? 1 : 0;
        }

        return count;
    }
}
