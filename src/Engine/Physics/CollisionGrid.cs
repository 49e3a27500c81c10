using System.Numerics;

namespace Brightloom.Engine.Physics;

/// <summary>
/// Finds the pairs of rectangles that meet. The world is cut into square cells, and every rectangle is sorted into those
/// it covers. The grid repeats itself in both directions like wallpaper: the world has no end, the memory has, and what
/// meets only on the wallpaper is told apart by its rectangles.
/// </summary>
internal sealed class CollisionGrid
{
    private const int Side = 64;
    private const float CellSize = 2f;

    private readonly int[] cellEnds = new int[Side * Side];
    private CellRange[] ranges = [];
    private int[] members = [];

    /// <summary>The rectangles in the same order as <see cref="members"/>: walking through a cell then stays in one stretch of memory.</summary>
    private Bounds[] memberBounds = [];
    private int[] near = [];
    private Pair[] pairs = [];
    private int pairCount;

    /// <summary>The pairs that meet and of which one side's mask names the other; the lower index comes first.</summary>
    public ReadOnlySpan<Pair> FindPairs(ReadOnlySpan<Bounds> bounds, ReadOnlySpan<Filter> filters)
    {
        SortIntoCells(bounds);
        pairCount = 0;
        int start = 0;
        for (int cell = 0; cell < cellEnds.Length; cell++)
        {
            int end = cellEnds[cell];
            if (end - start > 1)
            {
                FindPairsInCell(cell, start, end, filters);
            }

            start = end;
        }

        return pairs.AsSpan(0, pairCount);
    }

    /// <summary>A counting sort: how many are in each cell, where each cell starts, then everyone to their place.</summary>
    private void SortIntoCells(ReadOnlySpan<Bounds> bounds)
    {
        Capacity.For(bounds.Length, ref ranges);
        Array.Clear(cellEnds);
        for (int i = 0; i < bounds.Length; i++)
        {
            CellRange range = ranges[i] = new CellRange(bounds[i]);
            for (int row = 0; row < range.Rows; row++)
            {
                for (int column = 0; column < range.Columns; column++)
                {
                    cellEnds[range.Cell(column, row)]++;
                }
            }
        }

        int total = 0;
        for (int cell = 0; cell < cellEnds.Length; cell++)
        {
            int count = cellEnds[cell];
            cellEnds[cell] = total;
            total += count;
        }

        Capacity.For(total, ref members);
        Capacity.For(total, ref memberBounds);
        for (int i = 0; i < bounds.Length; i++)
        {
            CellRange range = ranges[i];
            for (int row = 0; row < range.Rows; row++)
            {
                for (int column = 0; column < range.Columns; column++)
                {
                    int place = cellEnds[range.Cell(column, row)]++;
                    members[place] = i;
                    memberBounds[place] = bounds[i];
                }
            }
        }
    }

    private void FindPairsInCell(int cell, int start, int end, ReadOnlySpan<Filter> filters)
    {
        ReadOnlySpan<Bounds> others = memberBounds.AsSpan(start, end - start);
        Capacity.For(others.Length, ref near);
        for (int i = 0; i < others.Length - 1; i++)
        {
            // Whether two meet is a coin toss that the processor can't foresee, so first note them without a branch.
            Bounds around = others[i];
            int count = 0;
            for (int j = i + 1; j < others.Length; j++)
            {
                near[count] = start + j;
                count += around.Meets(others[j]) ? 1 : 0;
            }

            int a = members[start + i];
            for (int j = 0; j < count; j++)
            {
                // Two that share several cells count only in the one where their common part begins.
                int b = members[near[j]];
                if (filters[a].Concerns(filters[b]) && CellRange.CommonStart(ranges[a], ranges[b]) == cell)
                {
                    Capacity.For(pairCount + 1, ref pairs);
                    pairs[pairCount++] = new Pair(a, b);
                }
            }
        }
    }

    internal readonly record struct Pair(int A, int B);

    private readonly struct CellRange
    {
        public readonly int Columns;
        public readonly int Rows;
        private readonly int left;
        private readonly int bottom;

        public CellRange(in Bounds bounds)
        {
            Vector2 min = bounds.Min / CellSize, max = bounds.Max / CellSize;
            left = (int)MathF.Floor(min.X);
            bottom = (int)MathF.Floor(min.Y);

            // One turn around the wallpaper covers all cells; a second would list the same collider twice.
            Columns = (int)Math.Min((long)MathF.Floor(max.X) - left + 1, Side);
            Rows = (int)Math.Min((long)MathF.Floor(max.Y) - bottom + 1, Side);
        }

        public static int CommonStart(in CellRange a, in CellRange b) => Wrap(Math.Max(a.left, b.left), Math.Max(a.bottom, b.bottom));

        public int Cell(int column, int row) => Wrap(left + column, bottom + row);

        private static int Wrap(int x, int y) => ((y & (Side - 1)) * Side) + (x & (Side - 1));
    }
}
