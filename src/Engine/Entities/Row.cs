using System.Runtime.CompilerServices;

namespace Brightloom.Engine.Entities;

/// <summary>
/// The entity at which a query loop stands. Use it like an <see cref="Entity"/>, into which it turns by itself; reaching
/// components through it is quicker, because the loop knows where they lie.
/// </summary>
public readonly ref struct Row
{
    private readonly EntityTable entities;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal Row(EntityTable entities, int slot)
    {
        this.entities = entities;
        Slot = slot;
    }

    public Entity Entity => entities.OwnerOf(Slot);

    internal int Slot { get; }

    public static implicit operator Entity(Row row) => row.Entity;

    public override string ToString() => Entity.ToString();
}
