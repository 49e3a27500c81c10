using System.Runtime.CompilerServices;

namespace Brightloom.Engine.Entities;

/// <summary>
/// The entity at which a query loop stands. Use it like an <see cref="Entity"/>, into which it turns by itself; reaching
/// components through it is quicker, because the loop knows where they lie. To remember it beyond the loop, keep the
/// Entity.
/// </summary>
public readonly ref struct EntityRow
{
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal EntityRow(Query query, int slot)
    {
        Query = query;
        Slot = slot;
    }

    public Entity Entity => Query.OwnerOf(Slot);

    internal Query Query { get; }

    internal int Slot { get; }

    public static implicit operator Entity(EntityRow row) => row.Entity;

    public override string ToString() => Entity.ToString();
}
