/*
 * Finds matching entities by combining the bitmaps of the component columns, 64 slots at a time.
 * Next uses the summaries, through Occupied, to skip empty stretches, and Match to work out the
 * exact slots of each candidate word. Callers advance by handing the last Matches back to Next, so
 * the query itself holds no position and loops over it can be nested.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Brightloom.Engine.Entities;

/// <summary>
/// All entities with certain components, in the order in which they were created. Build it once, beginning with
/// <see cref="World.With{T}"/>, and loop over it with <c>foreach</c>.
/// </summary>
public sealed class Query
{
    private readonly World world;
    private readonly ComponentColumn[] all;
    private readonly ComponentColumn[] any;
    private readonly ComponentColumn[] none;

    internal Query(World world, ComponentColumn[] all, ComponentColumn[] any, ComponentColumn[] none)
    {
        this.world = world;
        this.all = all;
        this.any = any;
        this.none = none;
    }

    public bool IsEmpty => Next(Matches.Start).Bits == 0;

    /// <summary>
    /// Gives a new query and leaves this one as it was, so a stored query can be the base of
    /// several others.
    /// </summary>
    public Query With<T>() => new(world, [.. all, world.Of<T>()], any, none);

    public Query With<T1, T2>() => With<T1>().With<T2>();

    public Query With<T1, T2, T3>() => With<T1, T2>().With<T3>();

    public Query Without<T>() => new(world, all, any, [.. none, world.Of<T>()]);

    public Query Without<T1, T2>() => Without<T1>().Without<T2>();

    /// <summary>Of the entities so far, those with at least one of these components.</summary>
    public Query WithAny<T1, T2>() => any.Length == 0
        ? new(world, all, [world.Of<T1>(), world.Of<T2>()], none)
        : throw new EntityException("A query can have only one WithAny. Name all its components in that one.");

    public int Count()
    {
        int count = 0;
        for (Matches matches = Next(Matches.Start); matches.Bits != 0; matches = Next(matches))
        {
            count += BitOperations.PopCount(matches.Bits);
        }

        return count;
    }

    /// <summary>
    /// Slot 70 is bit 6 of word 1; shifting a ulong uses only the low six bits of the count, so the
    /// slot needs no masking.
    /// </summary>
    public bool Contains(Entity entity) =>
        world.Entities.TryGetSlot(entity, out int slot) && (Match(slot >> 6) & (1UL << slot)) != 0;

    public QueryLoop GetEnumerator()
    {
        foreach (ComponentColumn column in all)
        {
            // Lets this loop's rows skip the Has check. A nested loop of another query takes the
            // column over, and the outer rows then go back to checking. Columns in any aren't
            // marked, because a match may lack one of them.
            column.Guarantor = this;
        }

        return new QueryLoop(world, this);
    }

    public override string ToString()
    {
        IEnumerable<string> parts =
        [
            .. all.Select(column => column.Type.Name),
            .. any.Length == 0 ? [] : new[] { string.Join(" or ", any.Select(column => column.Type.Name)) },
            .. none.Select(column => "no " + column.Type.Name),
        ];
        return $"{Count()} entities with {string.Join(", ", parts)}";
    }

    internal Entity OwnerOf(int slot) => world.Entities.OwnerOf(slot);

    internal Matches Next(Matches last)
    {
        // At the start the word is -1, which shifts to index -1, so the first increment reaches
        // summary 0.
        int index = last.Word >> 6;
        ulong rest = last.Rest;
        int end = (all.Length > 0 ? all : any)[0].Summary.Length;
        while (true)
        {
            while (rest == 0)
            {
                if (++index == end)
                {
                    return default;
                }

                rest = Occupied(index);
            }

            // Bit 1 of summary 1 gives word 65, whose bit 10 is slot 4170.
            int word = (index << 6) + BitOperations.TrailingZeroCount(rest);
            rest &= rest - 1;
            ulong bits = Match(word);
            // The components may occur in these 64 slots on different entities, so a candidate
            // word can still have no match.
            if (bits != 0)
            {
                return new Matches(word, bits, rest);
            }
        }
    }

    /// <summary>The matches among the 64 slots of one word.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private ulong Match(int word)
    {
        ulong bits = ulong.MaxValue;
        foreach (ComponentColumn column in all)
        {
            bits &= column.Words[word];
        }

        if (any.Length > 0)
        {
            ulong either = 0;
            foreach (ComponentColumn column in any)
            {
                either |= column.Words[word];
            }

            bits &= either;
        }

        foreach (ComponentColumn column in none)
        {
            bits &= ~column.Words[word];
        }

        return bits;
    }

    private ulong Occupied(int index)
    {
        ulong bits = ulong.MaxValue;
        foreach (ComponentColumn column in all)
        {
            bits &= column.Summary[index];
        }

        if (any.Length > 0)
        {
            ulong either = 0;
            foreach (ComponentColumn column in any)
            {
                either |= column.Summary[index];
            }

            bits &= either;
        }

        // The columns in none are left out on purpose: their summary bit means that some slot of
        // the word has the component, not that all do, so masking by it would lose matches.
        return bits;
    }
}
