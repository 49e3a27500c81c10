using System.Numerics;

namespace Brightloom.Engine.Entities;

/// <summary>
/// Holds all entities of the battle and their components. Systems read and write components through
/// <see cref="Of{T}"/> and queries; what changes while a query loop runs is recorded in a command buffer.
/// </summary>
public sealed class World
{
    private const int SmallestCapacity = 4096;

    private Column?[] columns = new Column?[64];
    private ulong[] kinds = [];
    private int kindWords = 1;
    private int[] moves = [];

    public World() => Grow(SmallestCapacity);

    /// <summary>How many entities exist.</summary>
    public int Count => Entities.Alive;

    internal EntityTable Entities { get; } = new();

    internal int RunningLoops { get; set; }

    /// <summary>All components of one type; keep it in a field.</summary>
    public Components<T> Of<T>()
    {
        int number = ComponentType.Of<T>.Number;
        if (number >= columns.Length)
        {
            Array.Resize(ref columns, Math.Max(number + 1, columns.Length * 2));
        }

        return (Components<T>)(columns[number] ??= new Components<T>(number, Entities));
    }

    /// <summary>Begins a query for the entities that have these components.</summary>
    public Query With<T>() => new(this, [Of<T>()], [], []);

    public Query With<T1, T2>() => With<T1>().With<T2>();

    public Query With<T1, T2, T3>() => With<T1, T2>().With<T3>();

    /// <summary>Begins a query for the entities that have at least one of these components.</summary>
    public Query WithAny<T1, T2>() => new Query(this, [], [], []).WithAny<T1, T2>();

    public Query WithAny<T1, T2, T3>() => new Query(this, [], [], []).WithAny<T1, T2, T3>();

    public bool Exists(Entity entity) => Entities.TryGetSlot(entity, out _);

    public Entity Create()
    {
        RefuseInsideLoop();
        Entity entity = Entities.Reserve();
        Place(entity);
        return entity;
    }

    public void Destroy(Entity entity)
    {
        RefuseInsideLoop();
        int slot = SlotOf(entity);
        Span<ulong> kind = KindOf(slot);
        for (int i = 0; i < kind.Length; i++)
        {
            for (ulong bits = kind[i]; bits != 0; bits &= bits - 1)
            {
                columns[(i << 6) + BitOperations.TrailingZeroCount(bits)]!.Remove(slot);
            }
        }

        kind.Clear();
        Entities.Release(entity);
    }

    /// <summary>Gives the entity a component, or overwrites the one it has.</summary>
    public void Add<T>(Entity entity, in T component)
    {
        RefuseInsideLoop();
        Set(SlotOf(entity), component);
    }

    /// <summary>Tags the entity, or gives it a component full of zeros.</summary>
    public void Add<T>(Entity entity)
        where T : struct => Add(entity, default(T));

    /// <summary>Takes a component away; nothing happens if the entity has none.</summary>
    public void Remove<T>(Entity entity)
    {
        RefuseInsideLoop();
        int slot = SlotOf(entity);
        Components<T> column = Of<T>();
        if (column.Has(slot))
        {
            KindOf(slot)[column.Number >> 6] &= ~(1UL << column.Number);
            column.Remove(slot);
        }
    }

    /// <summary>
    /// Closes the gaps that the dead have left, once they outnumber the living. Call it at one fixed point of the
    /// frame: it moves components, so no reference to one may be held across it.
    /// </summary>
    public void Tidy()
    {
        if (Entities.Top - Entities.Alive > Math.Max(Entities.Alive, SmallestCapacity / 2))
        {
            Squeeze();
        }
    }

    internal void Squeeze()
    {
        RefuseInsideLoop();
        int oldTop = Entities.Top;
        Entities.Squeeze(moves);
        foreach (Column? column in columns)
        {
            column?.Squeeze(moves);
        }

        for (int slot = 0; slot < oldTop; slot++)
        {
            // The dead have no kind left, so only the living are copied, each to a place already read.
            Span<ulong> kind = KindOf(slot);
            if (moves[slot] != slot && kind.ContainsAnyExcept(0UL))
            {
                kind.CopyTo(KindOf(moves[slot]));
                kind.Clear();
            }
        }
    }

    private void Place(Entity entity)
    {
        if (Entities.Top == Entities.Capacity)
        {
            Grow(Entities.Capacity * 2);
        }

        Entities.Place(entity);
    }

    private void Set<T>(int slot, in T component)
    {
        Components<T> column = Of<T>();
        if (column.Number >> 6 >= kindWords)
        {
            WidenKinds((column.Number >> 6) + 1);
        }

        KindOf(slot)[column.Number >> 6] |= 1UL << column.Number;
        column.Set(slot, component);
    }

    /// <summary>One bit for each component type that the entity in this slot has.</summary>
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
        foreach (Column? column in columns)
        {
            column?.Grow(capacity);
        }
    }

    private int SlotOf(Entity entity) => Entities.TryGetSlot(entity, out int slot) ? slot : throw EntityException.Gone(entity);

    private void RefuseInsideLoop()
    {
        if (RunningLoops > 0)
        {
            throw EntityException.InsideLoop();
        }
    }
}
