using System.Numerics;
using System.Runtime.CompilerServices;

namespace Brightloom.Engine.Entities;

/// <summary>
/// What all component types have in common: one bit for each slot that tells whether its entity has the component,
/// and one bit for each 64 of those, so that loops skip empty stretches. Game code uses <see cref="Components{T}"/>.
/// </summary>
public abstract class ComponentColumn
{
    private protected ComponentColumn(int number, int capacity)
    {
        Number = number;
        Words = new ulong[capacity / 64];
        Summary = new ulong[capacity / 4096];
    }

    /// <summary>How many entities have this component.</summary>
    public int Count { get; private set; }

    /// <summary>
    /// The last loop to begin that meets only entities with this component: it may skip the check for each of them.
    /// </summary>
    internal Query? Guarantor { get; set; }

    internal abstract Type Type { get; }

    internal int Number { get; }

    internal ulong[] Words { get; private protected set; }

    internal ulong[] Summary { get; private protected set; }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal bool Has(int slot) => (Words[slot >> 6] & (1UL << slot)) != 0;

    /// <summary>Takes the component away, if there is one.</summary>
    internal abstract void Remove(int slot);

    /// <summary>The type and value of one component in words.</summary>
    internal abstract string Describe(int slot);

    internal virtual void Grow(int capacity)
    {
        ulong[] words = Words;
        ulong[] summary = Summary;
        Array.Resize(ref words, capacity / 64);
        Array.Resize(ref summary, capacity / 4096);
        Words = words;
        Summary = summary;
    }

    internal void Squeeze(ReadOnlySpan<int> moves)
    {
        Count = 0;
        for (int i = 0; i < Summary.Length; i++)
        {
            ulong occupied = Summary[i];
            Summary[i] = 0;
            for (; occupied != 0; occupied &= occupied - 1)
            {
                int word = (i << 6) + BitOperations.TrailingZeroCount(occupied);
                ulong bits = Words[word];
                Words[word] = 0;
                for (; bits != 0; bits &= bits - 1)
                {
                    int from = (word << 6) + BitOperations.TrailingZeroCount(bits);
                    Mark(moves[from]);
                    if (moves[from] != from)
                    {
                        Move(from, moves[from]);
                    }
                }
            }
        }

        ReleaseEmptyPages();
    }

    private protected abstract void Move(int from, int to);

    private protected abstract void ReleaseEmptyPages();

    // Whether an entity already has the component is as good as random to the processor, so these two count without asking.
    private protected void Mark(int slot)
    {
        ref ulong word = ref Words[slot >> 6];
        Count += 1 - (int)((word >> slot) & 1);
        word |= 1UL << slot;
        Summary[slot >> 12] |= 1UL << (slot >> 6);
    }

    private protected void Unmark(int slot)
    {
        ref ulong word = ref Words[slot >> 6];
        Count -= (int)((word >> slot) & 1);
        word &= ~(1UL << slot);
        if (word == 0)
        {
            Summary[slot >> 12] &= ~(1UL << (slot >> 6));
        }
    }
}
