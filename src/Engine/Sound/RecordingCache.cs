using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using Brightloom.Engine.Resources;
using Microsoft.Win32.SafeHandles;

namespace Brightloom.Engine.Sound;

/// <summary>
/// Keeps finished recordings from start to start: playing a score takes a hundred times as long as reading it. Each file
/// begins with a mark of what it was made from.
/// </summary>
internal sealed class RecordingCache
{
    private readonly CacheFolder cache;
    private readonly string folder;

    public RecordingCache(CacheFolder cache)
    {
        this.cache = cache;
        folder = Path.Combine(cache.Path, "sounds");
        cache.GivenUp += Clear;
    }

    /// <summary>Null if there is none that can be read, or one of another score.</summary>
    public Recording? Read(string name, string source)
    {
        string path = PathOf(name);
        if (!File.Exists(path))
        {
            return null;
        }

        try
        {
            using SafeFileHandle file = File.OpenHandle(path);
            byte[] mark = MarkOf(source);
            byte[] known = new byte[mark.Length];
            if (RandomAccess.Read(file, known, 0) < mark.Length || !known.AsSpan().SequenceEqual(mark))
            {
                return null;
            }

            // Straight to its place: a start reads many, and new memory costs it more than the file does.
            short[] samples = GC.AllocateUninitializedArray<short>((int)(RandomAccess.GetLength(file) - mark.Length) / sizeof(short));
            Span<byte> bytes = MemoryMarshal.AsBytes(samples.AsSpan());
            return RandomAccess.Read(file, bytes, mark.Length) == bytes.Length ? new Recording(samples) : null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // The sound is made anew instead.
            return null;
        }
    }

    public void Write(string name, string source, Recording recording)
    {
        byte[] content = [.. MarkOf(source), .. MemoryMarshal.AsBytes(recording.Samples.AsSpan())];
        if (!cache.HasRoomFor(content.Length))
        {
            return;
        }

        try
        {
            Directory.CreateDirectory(folder);
            cache.Disk.Replace(PathOf(name), content);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // The next start takes longer, that is all.
        }
    }

    private void Clear()
    {
        if (Directory.Exists(folder))
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    private string PathOf(string name) => Path.Combine(folder, name.Replace('/', '-') + ".pcm");

    /// <summary>Of the score, the instruments and the code that plays them.</summary>
    private static byte[] MarkOf(string source) =>
        SHA256.HashData(Encoding.UTF8.GetBytes(source + typeof(Synthesizer).Module.ModuleVersionId));
}
