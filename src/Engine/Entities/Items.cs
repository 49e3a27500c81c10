using System.Buffers;
using System.Runtime.CompilerServices;

namespace Brightloom.Engine.Entities;

/// <summary>
/// A component that is a growable list: <c>hits[entity].Add(hit)</c>. The world keeps the lists of the dead and gives
/// them, emptied, to the next entities.
/// </summary>
public sealed class Items<T> : IReusable
{
    private const int Least = 4;

    // One of our own: what the shared pool keeps depends on the machine's processors, and with few of them a thick crowd
    // would have to allocate in every frame.
    private static readonly ArrayPool<T> Pool = ArrayPool<T>.Create(maxArrayLength: 1024, maxArraysPerBucket: 2048);

    private T[] items = [];

    public int Count { get; private set; }

    /// <summary>One item, to read or change in place; adding and removing may move it elsewhere.</summary>
    public ref T this[int index] => ref AsSpan()[index];

    public void Add(in T item)
    {
        if (Count == items.Length)
        {
            // From a pool: few entities ever need much room, and never the same ones.
            T[] larger = Pool.Rent(Math.Max(Count * 2, Least));
            AsSpan().CopyTo(larger);
            GiveBack();
            items = larger;
        }

        items[Count++] = item;
    }

    public void RemoveAt(int index)
    {
        AsSpan()[(index + 1)..].CopyTo(AsSpan()[index..]);
        items[--Count] = default!;
    }

    public void Clear()
    {
        if (RuntimeHelpers.IsReferenceOrContainsReferences<T>())
        {
            AsSpan().Clear();
        }

        Count = 0;
    }

    /// <summary>All items in place. Don't hold it across an addition or removal.</summary>
    public Span<T> AsSpan() => items.AsSpan(0, Count);

    public Span<T>.Enumerator GetEnumerator() => AsSpan().GetEnumerator();

    public override string ToString() => $"[{string.Join(", ", AsSpan().ToArray())}]";

    void IReusable.Reset()
    {
        GiveBack();
        items = [];
        Count = 0;
    }

    private void GiveBack()
    {
        if (items.Length > 0)
        {
            Pool.Return(items, RuntimeHelpers.IsReferenceOrContainsReferences<T>());
        }
    }
}
