using Brightloom.Engine.Maths;

namespace Brightloom.Framework.Utils.Random;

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
