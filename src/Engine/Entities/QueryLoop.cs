/*
 * Walks a query's matches one slot at a time, in rising order. The constructor raises the world's
 * RunningLoops and Dispose lowers it; foreach calls Dispose even after a break or an exception, so
 * the two stay paired. MoveNext uses up the bits of one word before it asks Query.Next for
 * another.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Brightloom.Engine.Entities;

/// <summary>Steps a <c>foreach</c> through a <see cref="Query"/>; while it runs, the world refuses structural changes.</summary>
public ref struct QueryLoop
{
    private readonly World world;
    private readonly Query query;
    private ulong bits;
    private int word = -1;
    private ulong rest;
    private int slot;

    internal QueryLoop(World world, Query query)
    {
        this.world = world;
        this.query = query;
        world.RunningLoops++;
    }

    public readonly EntityRow Current
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get => new(query, slot);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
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

        slot = (word << 6) + BitOperations.TrailingZeroCount(bits);
        // Clears the lowest set bit: 0b1010 in word 2 gives slot 129 and leaves 0b1000.
        bits &= bits - 1;
        return true;
    }

    public readonly void Dispose() => world.RunningLoops--;
}
