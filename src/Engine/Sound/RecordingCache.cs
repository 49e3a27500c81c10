using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using Brightloom.Engine.Resources;

namespace Brightloom.Engine.Sound;

/// <summary>
/// Keeps finished recordings from start to start: playing a score takes a hundred times as long as reading it. Each file
/// begins with a mark of what it was made from.
/// </summary>
internal sealed class RecordingCache(string folder)
{
    private const float Loudest = short.MaxValue;

    /// <summary>Null if there is none that can be read, or one of another score.</summary>
    public Recording? Read(string name, string source)
    {
        byte[] mark = MarkOf(source);
        byte[] content = ReadFile(PathOf(name));
        if (!content.AsSpan().StartsWith(mark))
        {
            return null;
        }

        ReadOnlySpan<short> stored = MemoryMarshal.Cast<byte, short>(content.AsSpan(mark.Length));
        float[] samples = new float[stored.Length];
        for (int i = 0; i < samples.Length; i++)
        {
            samples[i] = stored[i] / Loudest;
        }

        return new Recording(samples);
    }

    public void Write(string name, string source, Recording recording)
    {
        byte[] mark = MarkOf(source);
        byte[] content = new byte[mark.Length + (recording.Samples.Length * sizeof(short))];
        mark.CopyTo(content, 0);
        Span<short> stored = MemoryMarshal.Cast<byte, short>(content.AsSpan(mark.Length));
        for (int i = 0; i < stored.Length; i++)
        {
            stored[i] = (short)MathF.Round(recording.Samples[i] * Loudest);
        }

        try
        {
            Directory.CreateDirectory(folder);
            SafeFile.Write(PathOf(name), content);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // The next start takes longer, that is all.
        }
    }

    private static byte[] ReadFile(string path)
    {
        try
        {
            return File.Exists(path) ? File.ReadAllBytes(path) : [];
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // The sound is made anew instead.
            return [];
        }
    }

    private string PathOf(string name) => Path.Combine(folder, name.Replace('/', '-') + ".pcm");

    /// <summary>Of the score, the instruments and the code that plays them.</summary>
    private static byte[] MarkOf(string source) =>
        SHA256.HashData(Encoding.UTF8.GetBytes(source + typeof(Synthesizer).Module.ModuleVersionId));
}
