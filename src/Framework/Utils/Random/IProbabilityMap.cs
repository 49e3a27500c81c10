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
