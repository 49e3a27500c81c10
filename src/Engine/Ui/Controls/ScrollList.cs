using System.Numerics;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Ui.Layout;

namespace Brightloom.Engine.Ui.Controls;

/// <summary>
/// A scroll view of any number of equal cells in one or more columns. There are only as many cells as are seen; each is
/// shown another item when it comes in again at the other end.
/// </summary>
/// <example><c>new ScrollList&lt;QuestRow&gt;(() => new QuestRow(), (row, i) => row.Show(quests[i])) { Count = quests.Count, CellLength = 180 }</c></example>
public sealed class ScrollList<TCell> : ScrollView
    where TCell : Element
{
    private readonly Page page;

    /// <param name="create">Builds an empty cell.</param>
    /// <param name="show">Fills a cell with the item of an index.</param>
    public ScrollList(Func<TCell> create, Action<TCell, int> show, bool horizontal = false)
        : this(new Page(create, show), horizontal)
    {
    }

    private ScrollList(Page page, bool horizontal)
        : base(horizontal, page)
    {
        this.page = page;
        page.List = this;
    }

    public int Count
    {
        get => page.Count;
        set
        {
            if (page.Count != value)
            {
                page.Count = Math.Max(0, value);
                Refresh();
            }
        }
    }

    /// <summary>Length of a cell in the direction of scrolling; across they share the whole room.</summary>
    public float CellLength { get; set => Set(ref field, value, Change.Content); } = 100;

    public float Spacing { get; set => Set(ref field, value, Change.Content); }

    public int Columns { get; set => Set(ref field, Math.Max(1, value), Change.Content); } = 1;

    /// <summary>The cells that show something now, in no order.</summary>
    public IEnumerable<TCell> Cells => page.Children.OfType<TCell>().Where(cell => cell.Active);

    private float Pitch => CellLength + Spacing;

    /// <summary>Shows every item anew, after they changed.</summary>
    public void Refresh()
    {
        page.ForgetShown();
        Invalidate(Change.Content);
        page.Invalidate(Change.Content);
    }

    /// <summary>Moves until an item is in the middle, or as near to it as the ends allow.</summary>
    public Tween ScrollToIndex(int index, float seconds = 0.3f)
    {
        LayOutNow();
        return ScrollTo((index / Columns * Pitch) - ((ViewLength - CellLength) / 2), seconds);
    }

    protected override void OnScrolled() => page.Follow();

    /// <summary>A longer view shows more cells, though the page itself stays as it is.</summary>
    protected override void ArrangeContent(Rect room)
    {
        page.Follow();
        base.ArrangeContent(room);
    }

    private sealed class Page(Func<TCell> create, Action<TCell, int> show) : Element("Page")
    {
        private readonly List<(TCell Cell, int Index)> cells = [];
        private (int First, int End) seen;

        public int Count { get; set; }

        public ScrollList<TCell> List { get; set; } = null!;

        protected override bool SizeIsGiven => true;

        /// <summary>The view moved: other cells are needed only when a whole one came in or went out.</summary>
        public void Follow()
        {
            if (FindSeen() != seen)
            {
                Invalidate(Change.Content);
            }
        }

        public void ForgetShown()
        {
            for (int i = 0; i < cells.Count; i++)
            {
                cells[i] = cells[i] with { Index = -1 };
            }
        }

        protected override Vector2 MeasureContent(Vector2 room)
        {
            int lines = (Count + List.Columns - 1) / List.Columns;
            float length = Math.Max(0, (lines * List.Pitch) - List.Spacing);
            return List.IsHorizontal ? new Vector2(length, room.Y) : new Vector2(room.X, length);
        }

        protected override void ArrangeContent(Rect room)
        {
            seen = FindSeen();
            int needed = seen.End - seen.First;
            if (needed > cells.Count)
            {
                // Another number of cells gives each index another one.
                ForgetShown();
                while (cells.Count < needed)
                {
                    cells.Add((Attach(create()), -1));
                }
            }

            float across = List.IsHorizontal ? room.Height : room.Width;
            float width = (across - (List.Spacing * (List.Columns - 1))) / List.Columns;
            for (int index = seen.First; index < seen.End; index++)
            {
                int place = index % cells.Count;
                TCell cell = cells[place].Cell;
                if (cells[place].Index != index)
                {
                    cells[place] = (cell, index);
                    cell.Active = true;
                    show(cell, index);
                }

                float along = index / List.Columns * List.Pitch;
                float aside = index % List.Columns * (width + List.Spacing);
                cell.ArrangeWithin(List.IsHorizontal
                    ? new Rect(along, aside, List.CellLength, width)
                    : new Rect(aside, along, width, List.CellLength));
            }

            for (int i = 0; i < cells.Count; i++)
            {
                if (cells[i].Index < seen.First || cells[i].Index >= seen.End)
                {
                    cells[i] = cells[i] with { Index = -1 };
                    cells[i].Cell.Active = false;
                }
            }
        }

        private (int First, int End) FindSeen()
        {
            int first = Math.Max(0, (int)MathF.Floor(List.Position / List.Pitch));
            int end = (int)MathF.Ceiling((List.Position + List.ViewLength) / List.Pitch);
            return (Math.Min(first * List.Columns, Count), Math.Min(Math.Max(end, first) * List.Columns, Count));
        }
    }
}
