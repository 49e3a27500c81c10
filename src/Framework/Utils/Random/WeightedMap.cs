using System.Diagnostics.CodeAnalysis;
using Brightloom.Engine.Maths;
using Keystave.Modules;

namespace Brightloom.Framework.Utils.Random;

/// <summary>Items that are drawn at random, each as often as its weight says.</summary>
public interface IProbabilityMap<T>
{
    void Add(T t, int weight);

    /// <summary>Adds an item of weight 1.</summary>
    void Add(T t);

    /// <summary>Removes the item that was added last among those equal to <paramref name="t"/>.</summary>
    void Remove(T t);

    void Clear();

    /// <summary>A new map of the items that fit; it draws from the same source.</summary>
    IProbabilityMap<T> Where(Func<T, bool> predicate);

    /// <summary>Draws an item; the default value when no item has a weight.</summary>
    T? Get();
}

/// <summary>The game's one tool for weighted choices. To leave items out for a while, put a <see cref="RandomPicker{T}"/> over it.</summary>
public class WeightedMap<T>(RandomSource random) : IProbabilityMap<T>
{
    private List<(T Item, int Weight)> tuples = [];
    private int total;

    public WeightedMap(RandomSource random, IEnumerable<(T Item, int Weight)> items)
        : this(random)
    {
        foreach ((T item, int weight) in items)
        {
            Append(item, weight);
        }
    }

    public virtual void Add(T t, int weight) => Append(t, weight);

    public virtual void Add(T t) => Append(t, 1);

    public virtual void Remove(T t)
    {
        int index = tuples.FindLastIndex(tuple => EqualityComparer<T>.Default.Equals(tuple.Item, t));
        if (index >= 0)
        {
            total -= tuples[index].Weight;
            tuples.RemoveAt(index);
        }
    }

    /// <summary>Lists that <see cref="GetTuples"/> gave out before keep their items.</summary>
    public virtual void Clear()
    {
        tuples = [];
        total = 0;
    }

    public virtual IProbabilityMap<T> Where(Func<T, bool> predicate) =>
        new WeightedMap<T>(random, tuples.Where(tuple => predicate(tuple.Item)));

    public virtual T? Get()
    {
        int target = random.NextInt(total) + 1;
        int end = 0;
        foreach ((T item, int weight) in tuples)
        {
            int start = end;
            end += weight;
            if (start < target && target <= end)
            {
                return item;
            }
        }

        return default;
    }

    /// <summary>The items and weights as they are now and will be.</summary>
    public IReadOnlyList<(T Item, int Weight)> GetTuples() => tuples;

    public override string ToString() => "WeightedMap :tuples=" + string.Join(", ", tuples);

    private void Append(T item, int weight)
    {
        tuples.Add((item, weight));
        total += weight;
    }
}

/// <summary>Draws from a map but skips excluded items; the others keep their chances among each other.</summary>
public sealed class RandomPicker<T>(WeightedMap<T> map)
{
    private readonly List<T?> excluded = [];

    public IReadOnlyList<T?> Excluded => excluded;

    public void Exclude(T t) => excluded.Add(t);

    public void Reset() => excluded.Clear();

    /// <summary>Whether an item is left, whatever its weight.</summary>
    /// <param name="extraExclusionCheck">True for items to skip this time.</param>
    public bool CanGet(Func<T?, bool>? extraExclusionCheck = null)
    {
        foreach ((T item, _) in map.GetTuples())
        {
            if (IsAllowed(item, extraExclusionCheck))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Draws an allowed item; without one it is an error.</summary>
    /// <param name="extraExclusionCheck">True for items to skip this time.</param>
    public T? Get(Func<T?, bool>? extraExclusionCheck = null) =>
        TryToGet(extraExclusionCheck, out T? element)
            ? element
            : throw new KeystaveException("Could not get random element because all elements are excluded.");

    public bool TryToGet([MaybeNullWhen(false)] out T element) => TryToGet(null, out element);

    private bool TryToGet(Func<T?, bool>? extraExclusionCheck, [MaybeNullWhen(false)] out T element)
    {
        element = default;
        if (!CanGet(extraExclusionCheck) || !CanDraw(extraExclusionCheck))
        {
            return false;
        }

        do
        {
            element = map.Get()!;
        }
        while (!IsAllowed(element, extraExclusionCheck));
        return true;
    }

    /// <summary>Whether a draw can ever end: an item without weight is never drawn, however allowed it is.</summary>
    private bool CanDraw(Func<T?, bool>? extraExclusionCheck)
    {
        bool anyWeight = false;
        foreach ((T item, int weight) in map.GetTuples())
        {
            anyWeight |= weight > 0;
            if (weight > 0 && IsAllowed(item, extraExclusionCheck))
            {
                return true;
            }
        }

        return !anyWeight && IsAllowed(default, extraExclusionCheck);
    }

    private bool IsAllowed(T? item, Func<T?, bool>? extraExclusionCheck) =>
        !excluded.Contains(item) && (extraExclusionCheck is null || !extraExclusionCheck(item));
}
