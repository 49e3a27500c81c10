namespace Brightloom.Engine.Maths;

/// <summary>
/// An <see cref="Rng"/> that several users draw from in turn. Without a seed each one gives another sequence; what must be
/// repeatable names its seed.
/// </summary>
public sealed class RandomSource(uint seed)
{
    private static Rng Seeds = new((uint)Environment.TickCount64);

    private Rng rng = new(seed);

    public RandomSource()
        : this(Seeds.NextUInt())
    {
    }

    /// <summary>A whole number from 0 up to, but not including, <paramref name="bound"/>; 0 for a bound of 0.</summary>
    public int NextInt(int bound)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(bound);
        return (int)(((ulong)rng.NextUInt() * (ulong)bound) >> 32);
    }

    /// <summary>A number from 0 up to, but not including, 1.</summary>
    public float NextFloat() => rng.NextFloat();
}
