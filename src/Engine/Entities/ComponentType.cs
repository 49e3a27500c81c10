namespace Brightloom.Engine.Entities;

/// <summary>Numbers the component types of the program as they are first used.</summary>
internal static class ComponentType
{
    private static int Count;

    private static int Next() => Interlocked.Increment(ref Count) - 1;

    internal static class Of<T>
    {
        internal static readonly int Number = Next();
    }
}
