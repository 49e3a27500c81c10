/*
 * Fills a page from the top with shelves and each shelf from the left; places are never given
 * back, and a shelf keeps its height.
 */
namespace Brightloom.Desktop.Pictures;

/// <summary>Finds room for rectangles on a page: they stand side by side on shelves of similar heights.</summary>
internal sealed class ShelfPacker(int width, int height)
{
    private const int Step = 8;

    private readonly List<Shelf> shelves = [];
    private int bottom;

    public bool TryAdd(int itemWidth, int itemHeight, out int x, out int y)
    {
        // A height of 20 first seeks a shelf of 20 to 28, then opens one of 24, and only on a full
        // page takes any higher shelf with room.
        Shelf? shelf = Lowest(itemWidth, itemHeight, itemHeight + Math.Max(Step, itemHeight / 4))
            ?? NewShelf(itemWidth, itemHeight)
            ?? Lowest(itemWidth, itemHeight, height);
        (x, y) = (shelf?.Used ?? 0, shelf?.Y ?? 0);
        if (shelf is null)
        {
            return false;
        }

        shelf.Used += itemWidth;
        return true;
    }

    private Shelf? Lowest(int itemWidth, int from, int to)
    {
        Shelf? lowest = null;
        foreach (Shelf shelf in shelves)
        {
            if (shelf.Height >= from && shelf.Height <= to && shelf.Used + itemWidth <= width
                && (lowest is null || shelf.Height < lowest.Height))
            {
                lowest = shelf;
            }
        }

        return lowest;
    }

    private Shelf? NewShelf(int itemWidth, int itemHeight)
    {
        // Rounding up lets similar heights share a shelf. The last one gets what is left: with 10
        // rows remaining, a height of 9 gets 10, not 16.
        int shelfHeight = Math.Min((itemHeight + Step - 1) / Step * Step, height - bottom);
        if (shelfHeight < itemHeight || itemWidth > width)
        {
            return null;
        }

        var shelf = new Shelf(bottom, shelfHeight);
        shelves.Add(shelf);
        bottom += shelfHeight;
        return shelf;
    }

    private sealed class Shelf(int y, int height)
    {
        public int Y { get; } = y;

        public int Height { get; } = height;

        public int Used { get; set; }
    }
}
