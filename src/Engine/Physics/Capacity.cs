namespace Brightloom.Engine.Physics;

/// <summary>Makes arrays long enough. They only ever grow, so a steady battle allocates nothing.</summary>
internal static class Capacity
{
    public static void For<T>(int count, ref T[] array)
    {
        if (count > array.Length)
        {
            Array.Resize(ref array, Math.Max(count, Math.Max(array.Length * 2, 64)));
        }
    }
}
