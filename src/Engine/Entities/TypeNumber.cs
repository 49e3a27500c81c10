namespace Brightloom.Engine.Entities;

/// <summary>
/// Numbers types as they are first used, so that what belongs to a type lies in an array under its number. Each
/// <typeparamref name="TPurpose"/> counts for itself.
/// </summary>
internal static class TypeNumber<TPurpose>
{
    private static int Count;

    private static int Next() => Interlocked.Increment(ref Count) - 1;

    internal static class Of<T>
    {
        internal static readonly int Value = Next();
    }
}
