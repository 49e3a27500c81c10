namespace Brightloom.Engine.Maths;

/// <summary>Small seeded random generator (xorshift32). The same seed gives the same run on every machine.</summary>
public struct Rng
{
    private uint state;

    public Rng(uint seed) => state = seed == 0 ? 0x6E624EB7u : seed;

    public uint NextUInt()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return state;
    }

    /// <summary>A number from 0 up to, but not including, 1.</summary>
    public float NextFloat() => (NextUInt() >> 8) * (1f / (1 << 24));

    public float NextFloat(float min, float max) => min + (NextFloat() * (max - min));

    /// <summary>A whole number from <paramref name="min"/> up to, but not including, <paramref name="max"/>.</summary>
    public int NextInt(int min, int max)
    {
        if (max <= min)
        {
            throw new ArgumentException($"An integer from {min} up to {max} doesn't exist: max must be greater than min.");
        }

        return min + (int)(((ulong)NextUInt() * (ulong)((long)max - min)) >> 32);
    }
}
