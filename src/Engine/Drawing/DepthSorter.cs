namespace Brightloom.Engine.Drawing;

/// <summary>
/// Orders sprites by depth. A radix sort, because it is stable, needs no comparisons and costs the same for every crowd.
/// </summary>
internal sealed class DepthSorter
{
    private const int Digits = 4;
    private readonly int[] counts = new int[Digits * 256];
    private uint[] keys = [];
    private int[] order = [];
    private int[] scratch = [];

    /// <summary>The places of the sprites in painting order, valid until the next call.</summary>
    public ReadOnlySpan<int> BackToFront(ReadOnlySpan<Sprite> sprites)
    {
        if (keys.Length < sprites.Length)
        {
            int size = Math.Max(1024, sprites.Length * 2);
            (keys, order, scratch) = (new uint[size], new int[size], new int[size]);
        }

        CountDigits(sprites);
        for (int digit = 0; digit < Digits; digit++)
        {
            Span<int> places = counts.AsSpan(digit * 256, 256);
            if (places.Contains(sprites.Length))
            {
                continue;
            }

            SortBy(digit * 8, places, sprites.Length);
        }

        return order.AsSpan(0, sprites.Length);
    }

    private static uint Key(float depth)
    {
        // Bits of floats sort like whole numbers once the negative ones are turned around. Far away comes first.
        uint bits = BitConverter.SingleToUInt32Bits(depth);
        return (bits & 0x8000_0000) != 0 ? bits : ~bits & 0x7FFF_FFFF;
    }

    private void CountDigits(ReadOnlySpan<Sprite> sprites)
    {
        Array.Clear(counts);
        for (int i = 0; i < sprites.Length; i++)
        {
            uint key = Key(sprites[i].Depth);
            keys[i] = key;
            order[i] = i;
            counts[key & 255]++;
            counts[256 + ((key >> 8) & 255)]++;
            counts[512 + ((key >> 16) & 255)]++;
            counts[768 + (key >> 24)]++;
        }
    }

    private void SortBy(int shift, Span<int> places, int length)
    {
        int next = 0;
        for (int value = 0; value < 256; value++)
        {
            (places[value], next) = (next, next + places[value]);
        }

        for (int i = 0; i < length; i++)
        {
            int sprite = order[i];
            scratch[places[(int)((keys[sprite] >> shift) & 255)]++] = sprite;
        }

        (order, scratch) = (scratch, order);
    }
}
