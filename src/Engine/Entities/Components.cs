using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Brightloom.Engine.Entities;

/// <summary>
/// All components of one type, reached by the entity that has them: <c>positions[entity].Value += step</c>. Get it once
/// from <see cref="World.Of{T}"/> and keep it. A reference stays good until its component is removed or the frame ends.
/// </summary>
public sealed class Components<T> : ComponentColumn
{
    /// <summary>Rows that lie together in memory; the first entity in a page pays for the whole page.</summary>
    private const int PageSize = 1 << PageShift;
    private const int PageShift = 8;

    // A tag has nothing to store, so one page stands for all.
    private static readonly T[]? TagPage = typeof(T).IsValueType
        && typeof(T).GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic).Length == 0
        ? new T[PageSize]
        : null;

    private readonly EntityTable entities;
    private readonly Stack<T[]> sparePages = [];
    private readonly Stack<T> spares = [];
    private T[]?[] pages;

    internal Components(int number, EntityTable entities)
        : base(number, entities.Capacity)
    {
        this.entities = entities;
        pages = new T[entities.Capacity / PageSize][];
    }

    internal override Type Type => typeof(T);

    /// <summary>The component of an entity. An error if the entity is gone or has none; see <see cref="Has(Entity)"/>.</summary>
    public ref T this[Entity entity]
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get
        {
            if (entities.TryGetSlot(entity, out int slot) && Has(slot))
            {
                return ref At(slot);
            }

            throw Missing(entity);
        }
    }

    /// <summary>The component of the entity that a query loop stands at.</summary>
    public ref T this[EntityRow row]
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get
        {
            if (Guarantor != row.Query && !Has(row.Slot))
            {
                throw MissingAt(row.Slot);
            }

            return ref At(row.Slot);
        }
    }

    /// <summary>Whether the entity exists and has the component.</summary>
    public bool Has(Entity entity) => entities.TryGetSlot(entity, out int slot) && Has(slot);

    public bool Has(EntityRow row) => Has(row.Slot);

    /// <summary>A copy of the component, if the entity exists and has one.</summary>
    public bool TryGet(Entity entity, [MaybeNullWhen(false)] out T component)
    {
        bool found = entities.TryGetSlot(entity, out int slot) && Has(slot);
        component = found ? At(slot) : default;
        return found;
    }

    /// <summary>The one entity in the world that has this component, such as the player.</summary>
    public Entity Only() => Count == 1 ? entities.OwnerOf(FirstSlot()) : throw NotOne();

    /// <summary>The one component of this type in the world.</summary>
    public ref T Single()
    {
        if (Count != 1)
        {
            throw NotOne();
        }

        return ref At(FirstSlot());
    }

    internal void Set(int slot, in T component)
    {
        pages[slot >> PageShift] ??= NewPage();
        if (!typeof(T).IsValueType && !ReferenceEquals(At(slot), component))
        {
            Retire(slot);
        }

        Mark(slot);
        At(slot) = component;
    }

    internal override void Remove(int slot)
    {
        if (RuntimeHelpers.IsReferenceOrContainsReferences<T>() && Has(slot))
        {
            Retire(slot);
        }

        Unmark(slot);
    }

    /// <summary>An object left by a removed component, to be used again.</summary>
    internal bool TakeSpare([MaybeNullWhen(false)] out T spare)
    {
        spare = default;
        return !typeof(T).IsValueType && spares.TryPop(out spare);
    }

    internal override string Describe(int slot) => ComponentText.Of(At(slot), typeof(T));

    internal override void Grow(int capacity)
    {
        base.Grow(capacity);
        Array.Resize(ref pages, capacity / PageSize);
    }

    private protected override void Move(int from, int to)
    {
        pages[to >> PageShift] ??= NewPage();
        At(to) = At(from);
        if (RuntimeHelpers.IsReferenceOrContainsReferences<T>())
        {
            At(from) = default!;
        }
    }

    private protected override void ReleaseEmptyPages()
    {
        const int wordsPerPage = PageSize / 64;
        for (int i = 0; i < pages.Length; i++)
        {
            if (pages[i] is { } page && !Words.AsSpan(i * wordsPerPage, wordsPerPage).ContainsAnyExcept(0UL))
            {
                pages[i] = null;
                if (TagPage == null)
                {
                    sparePages.Push(page);
                }
            }
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private ref T At(int slot) => ref pages[slot >> PageShift]![slot & (PageSize - 1)];

    /// <summary>Lets go of what a removed component refers to.</summary>
    private void Retire(int slot)
    {
        T old = At(slot);
        At(slot) = default!;
        if (!typeof(T).IsValueType && old is IReusable reusable)
        {
            reusable.Reset();
            spares.Push(old);
        }
    }

    private T[] NewPage() => TagPage ?? (sparePages.TryPop(out T[]? page) ? page : new T[PageSize]);

    private int FirstSlot()
    {
        int summary = Summary.AsSpan().IndexOfAnyExcept(0UL);
        int word = (summary << 6) + BitOperations.TrailingZeroCount(Summary[summary]);
        return (word << 6) + BitOperations.TrailingZeroCount(Words[word]);
    }

    private EntityException Missing(Entity entity) => entities.TryGetSlot(entity, out _)
        ? new EntityException($"{entity} has no {typeof(T).Name}. Ask Has first, or name the component in the query's With.")
        : EntityException.Gone(entity);

    private EntityException MissingAt(int slot) => Missing(entities.OwnerOf(slot));

    private EntityException NotOne() => new(
        $"Exactly one entity should have {typeof(T).Name}, but {Count} do. Ask Count first, or let the system require the component.");
}
