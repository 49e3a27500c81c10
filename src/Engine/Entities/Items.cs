using System.Runtime.InteropServices;

namespace Brightloom.Engine.Entities;

/// <summary>
/// A component that is a growable list: <c>hits[entity].Add(hit)</c>. The world keeps the lists of the dead and gives
/// them, emptied, to the next entities.
/// </summary>
public sealed class Items<T> : IReusable
{
    private readonly List<T> list = [];

    public int Count => list.Count;

    /// <summary>One item, to read or change in place; adding and removing may move it elsewhere.</summary>
    public ref T this[int index] => ref AsSpan()[index];

    public void Add(in T item) => list.Add(item);

    public void RemoveAt(int index) => list.RemoveAt(index);

    public void Clear() => list.Clear();

    /// <summary>All items in place. Don't hold it across an addition or removal.</summary>
    public Span<T> AsSpan() => CollectionsMarshal.AsSpan(list);

    public Span<T>.Enumerator GetEnumerator() => AsSpan().GetEnumerator();

    public override string ToString() => $"[{string.Join(", ", list)}]";

    void IReusable.Reset() => list.Clear();
}
