using System.Numerics;

namespace Brightloom.Engine.Entities;

/// <summary>Steps a <c>foreach</c> through the stretches of <see cref="Query.Runs"/>, each within one page of memory.</summary>
public ref struct RunLoop
{
    private const int PageSize = Column.PageSize;

    private readonly World world;
    private readonly Query query;
    private ulong bits;
    private int word = -1;

    internal RunLoop(World world, Query query)
    {
        this.world = world;
        this.query = query;
    }

    public Run Current { get; private set; }

    public readonly RunLoop GetEnumerator()
    {
        world.RunningLoops++;
        return this;
    }

    public bool MoveNext()
    {
        if (bits == 0)
        {
            (word, bits) = query.Next(word + 1);
            if (bits == 0)
            {
                return false;
            }
        }

        int first = BitOperations.TrailingZeroCount(bits);
        int start = (word << 6) + first;
        int end = start + BitOperations.TrailingZeroCount(~(bits >> first));
        bits &= end % 64 == 0 ? 0 : ulong.MaxValue << end;
        while (end % 64 == 0 && end % PageSize != 0)
        {
            word++;
            bits = query.Match(word);
            int more = BitOperations.TrailingZeroCount(~bits);
            end += more;
            bits = more == 64 ? 0 : bits & (ulong.MaxValue << more);
            if (more == 0)
            {
                break;
            }
        }

        Current = new Run(start, end - start);
        return true;
    }

    public readonly void Dispose() => world.RunningLoops--;
}
