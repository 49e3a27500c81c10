namespace Brightloom.Engine.Maths;

/// <summary>Small seeded random generator (xorshift32). The same seed gives the same run on every machine.</summary>
public struct Rng
{
    private uint state;

    public Rng(uint seed)
    {
        state = Mix(seed + 62);
        if (state == 0)
        {
            // The one state that would never change.
            state = 1;
        }

        NextUInt();
    }

    public uint NextUInt()
    {
        uint drawn = state;
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return drawn;
    }

    /// <summary>A number from 0 up to, but not including, 1.</summary>
    public float NextFloat() => (NextUInt() >> 9) * (1f / (1 << 23));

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

    public T Pick<T>(IReadOnlyList<T> list) => list[NextInt(0, list.Count)];

    public void Shuffle<T>(Span<T> list)
    {
        for (int left = list.Length; left > 1; left--)
        {
            int drawn = NextInt(0, left);
            (list[left - 1], list[drawn]) = (list[drawn], list[left - 1]);
        }
    }

    /// <summary>Spreads neighbouring seeds far apart, so that entities numbered one by one get unrelated sequences.</summary>
    private static uint Mix(uint n)
    {
        n = n ^ 61 ^ (n >> 16);
        n *= 9;
        n ^= n >> 4;
        n *= 668265261;
        return n ^ (n >> 15);
    }
}
