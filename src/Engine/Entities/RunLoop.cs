/*
 * Joins neighbouring matches into runs, in rising order. MoveNext takes the lowest run of set
 * bits, extends it over word borders up to the end of its page, and keeps the remainder in bits,
 * word and rest for the next call.
 */
using System.Numerics;

namespace Brightloom.Engine.Entities;

/// <summary>Steps a <c>foreach</c> through the stretches of <see cref="Query.Runs"/>, each within one page of memory.</summary>
public ref struct RunLoop
{
    private const int PageSize = ComponentColumn.PageSize;

    private readonly World world;
    private readonly Query query;
    private ulong bits;
    private int word = -1;
    private ulong rest;

    internal RunLoop(World world, Query query)
    {
        this.world = world;
        this.query = query;
    }

    public Run Current { get; private set; }

    public readonly RunLoop GetEnumerator()
    {
        // Counted here rather than in the constructor, so that only a loop that has begun counts,
        // once for its one Dispose.
        world.RunningLoops++;
        return this;
    }

    public bool MoveNext()
    {
        if (bits == 0)
        {
            (word, bits, rest) = query.Next(new Matches(word, 0, rest));
            if (bits == 0)
            {
                return false;
            }
        }

        int first = BitOperations.TrailingZeroCount(bits);
        int start = (word << 6) + first;
        int end = start + BitOperations.TrailingZeroCount(~(bits >> first));
        // The carry runs through the lowest run and the mask drops it: 0b1101110 with first 1
        // becomes 0b1100000.
        bits &= bits + (1UL << first);

        // A run that reaches the end of its word may go on in the next.
        while (end % 64 == 0 && end % PageSize != 0 && (rest & (1UL << (word + 1))) != 0)
        {
            ulong next = query.Match(word + 1);
            if ((next & 1) == 0)
            {
                // The word stays in rest, so the next call still finds its later matches.
                break;
            }

            word++;
            rest &= rest - 1;
            end += BitOperations.TrailingZeroCount(~next);
            bits = next & (next + 1);
        }

        Current = new Run(start, end - start);
        return true;
    }

    public readonly void Dispose() => world.RunningLoops--;
}
