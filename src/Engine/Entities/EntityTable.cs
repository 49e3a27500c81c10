using System.Runtime.CompilerServices;

namespace Brightloom.Engine.Entities;

/// <summary>
/// Who is who: maps the number of an entity to its slot, the row where its components lie. Numbers are used again,
/// slots only rise, so the order of slots is the order of creation.
/// </summary>
internal sealed class EntityTable
{
    private Record[] records = [];
    private int usedIds;
    private int[] freeIds = [];
    private int freeCount;
    private Entity[] owners = [];

    /// <summary>All slots at and above this one are unused.</summary>
    internal int Top { get; private set; }

    internal int Alive { get; private set; }

    internal int Capacity => owners.Length;

    /// <summary>Names the next entity, which exists only once it is placed.</summary>
    internal Entity Reserve()
    {
        if (freeCount > 0)
        {
            int id = freeIds[--freeCount];
            return new Entity(id, ~records[id].Generation);
        }

        if (usedIds == records.Length)
        {
            Array.Resize(ref records, Math.Max(1024, usedIds * 2));
            Array.Resize(ref freeIds, records.Length);
            records.AsSpan(usedIds).Fill(new Record(-1, ~1));
        }

        return new Entity(usedIds++, 1);
    }

    internal int Place(Entity entity)
    {
        int slot = Top++;
        records[entity.Id] = new Record(slot, entity.Generation);
        owners[slot] = entity;
        Alive++;
        return slot;
    }

    internal void Release(Entity entity)
    {
        ref Record record = ref records[entity.Id];
        if (record.Slot >= 0)
        {
            owners[record.Slot] = Entity.None;
            Alive--;
        }

        record = new Record(-1, ~(entity.Generation + 1));
        freeIds[freeCount++] = entity.Id;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal bool TryGetSlot(Entity entity, out int slot)
    {
        Record[] all = records;
        if ((uint)entity.Id < (uint)all.Length && all[entity.Id].Generation == entity.Generation)
        {
            slot = all[entity.Id].Slot;
            return true;
        }

        slot = -1;
        return false;
    }

    /// <summary>Who lives in a slot, or <see cref="Entity.None"/>.</summary>
    internal Entity OwnerOf(int slot) => owners[slot];

    internal void Grow(int capacity) => Array.Resize(ref owners, capacity);

    /// <summary>Closes the gaps the dead have left and writes each old slot's new place into <paramref name="moves"/>.</summary>
    internal void Squeeze(Span<int> moves)
    {
        int next = 0;
        for (int slot = 0; slot < Top; slot++)
        {
            Entity owner = owners[slot];
            if (owner == Entity.None)
            {
                continue;
            }

            moves[slot] = next;
            owners[slot] = Entity.None;
            owners[next] = owner;
            records[owner.Id].Slot = next++;
        }

        Top = next;
    }

    /// <summary>
    /// A generation below zero means that nobody lives under this number now; its complement is what the next
    /// owner gets. So one comparison tells the living from the dead and from the merely reserved.
    /// </summary>
    private record struct Record(int Slot, int Generation);
}
