using System.Diagnostics.CodeAnalysis;
using Keystave.Modules;

namespace Brightloom.Framework.Utils.Random;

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
