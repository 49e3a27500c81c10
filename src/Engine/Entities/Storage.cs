using System.Numerics;

namespace Brightloom.Engine.Entities;

/// <summary>Where components lie: a column for each type, and for each slot the list of types its entity has.</summary>
internal sealed class Storage
{
    private const int SmallestCapacity = 4096;

    private ComponentColumn?[] columns = new ComponentColumn?[64];

    // One bit for each component type, kindWords words a slot: so destroying an entity touches only what it has.
    private ulong[] kinds = [];
    private int kindWords = 1;
    private int[] moves = [];

    internal Storage() => Grow(SmallestCapacity);

    internal EntityTable Entities { get; } = new();

    /// <summary>Whether the gaps left by the dead outnumber the living, so that closing them is worth the time.</summary>
    internal bool IsSparse => Entities.Top - Entities.Alive > Math.Max(Entities.Alive, SmallestCapacity / 2);

    internal Components<T> Of<T>()
    {
        int number = TypeNumber<ComponentColumn>.Of<T>.Value;
        if (number >= columns.Length)
        {
            Array.Resize(ref columns, Math.Max(number + 1, columns.Length * 2));
        }

        return (Components<T>)(columns[number] ??= new Components<T>(number, Entities));
    }

    internal void Place(Entity entity)
    {
        if (Entities.Top == Entities.Capacity)
        {
            Grow(Entities.Capacity * 2);
        }

        Entities.Place(entity);
    }

    internal void Set<T>(int slot, in T component)
    {
        Components<T> column = Of<T>();
        if (column.Number >> 6 >= kindWords)
        {
            WidenKinds((column.Number >> 6) + 1);
        }

        KindOf(slot)[column.Number >> 6] |= 1UL << column.Number;
        column.Set(slot, component);
    }

    internal void Remove<T>(int slot)
    {
        Components<T> column = Of<T>();
        if (column.Number >> 6 < kindWords)
        {
            KindOf(slot)[column.Number >> 6] &= ~(1UL << column.Number);
            column.Remove(slot);
        }
    }

    internal void RemoveAll(int slot)
    {
        for (int i = 0; i < kindWords; i++)
        {
            ulong bits = KindOf(slot)[i];
            KindOf(slot)[i] = 0;
            for (; bits != 0; bits &= bits - 1)
            {
                columns[(i << 6) + BitOperations.TrailingZeroCount(bits)]!.Remove(slot);
            }
        }
    }

    internal IEnumerable<ComponentColumn> ColumnsOf(int slot) => columns.OfType<ComponentColumn>().Where(column => column.Has(slot));

    /// <summary>Closes the gaps that the dead have left; the order of the living stays.</summary>
    internal void Squeeze()
    {
        int oldTop = Entities.Top;
        Entities.Squeeze(moves);
        foreach (ComponentColumn? column in columns)
        {
            column?.Squeeze(moves);
        }

        for (int slot = 0; slot < oldTop; slot++)
        {
            // The dead have no kind left, so only the living are copied, each to a place already read.
            Span<ulong> kind = KindOf(slot);
            if (kind.ContainsAnyExcept(0UL) && moves[slot] != slot)
            {
                kind.CopyTo(KindOf(moves[slot]));
                kind.Clear();
            }
        }
    }

    private Span<ulong> KindOf(int slot) => kinds.AsSpan(slot * kindWords, kindWords);

    private void WidenKinds(int words)
    {
        var wider = new ulong[Entities.Capacity * words];
        for (int slot = 0; slot < Entities.Top; slot++)
        {
            KindOf(slot).CopyTo(wider.AsSpan(slot * words));
        }

        kinds = wider;
        kindWords = words;
    }

    private void Grow(int capacity)
    {
        Entities.Grow(capacity);
        Array.Resize(ref kinds, capacity * kindWords);
        Array.Resize(ref moves, capacity);
        foreach (ComponentColumn? column in columns)
        {
            column?.Grow(capacity);
        }
    }
}
