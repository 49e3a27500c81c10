using System.Buffers.Binary;

namespace Brightloom.Engine.Sound;

/// <summary>Writes what a <see cref="Mixer"/> gives into a WAV file, for ears and tools outside the game.</summary>
public sealed class WaveFile(string path) : IDisposable
{
    private const int HeaderSize = 44;
    private const int BytesPerMoment = 4;

    private readonly MemoryStream samples = new();

    /// <param name="heard">Left and right in turn, from -1 to 1.</param>
    public void Add(ReadOnlySpan<float> heard)
    {
        Span<byte> sample = stackalloc byte[2];
        foreach (float value in heard)
        {
            BinaryPrimitives.WriteInt16LittleEndian(sample, (short)(Math.Clamp(value, -1, 1) * short.MaxValue));
            samples.Write(sample);
        }
    }

    public void Dispose()
    {
        using FileStream file = File.Create(path);
        using var writer = new BinaryWriter(file);
        writer.Write("RIFF"u8);
        writer.Write((int)samples.Length + HeaderSize - 8);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)2);
        writer.Write(Recording.Rate);
        writer.Write(Recording.Rate * BytesPerMoment);
        writer.Write((short)BytesPerMoment);
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write((int)samples.Length);
        writer.Flush();
        samples.WriteTo(file);
    }
}
