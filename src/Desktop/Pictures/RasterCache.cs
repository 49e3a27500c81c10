/*
 * Stores each raster as one record of header, key and pixels, with the records end to end in a
 * file. The constructor walks the headers to build an index in memory from key to position. Get
 * reads the pixels from there and checks them, or else draws the raster and appends it at the end.
 * Writing, clearing and closing share one lock, while lookups, reads and drawing run outside it.
 */
using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using System.Text;
using Brightloom.Engine;
using Brightloom.Engine.Resources;
using Microsoft.Win32.SafeHandles;

namespace Brightloom.Desktop.Pictures;

/// <summary>
/// Keeps drawn pictures in one file, so that only the first start has to draw them. New ones are appended; a damaged
/// part is dropped and drawn again. May be used from several threads.
/// </summary>
internal sealed class RasterCache : IDisposable
{
    private const string FileName = "pictures.cache";

    // Begins every record. Raise it whenever the same key would be drawn differently.
    private const uint Format = 0x56_4E_00_02;
    private const int LongestKey = 256;
    private const long LargestFile = 128 << 20;
    /// <summary>
    /// Seven fields of four bytes each: it must stay equal to the size of Header, as the key is
    /// written right behind it.
    /// </summary>
    private const int HeaderSize = 28;

    private readonly ConcurrentDictionary<string, Record> records = new();
    private readonly Lock writing = new();
    private readonly CacheFolder folder;
    private readonly SafeFileHandle file;
    private long end;

    public RasterCache(CacheFolder folder)
    {
        this.folder = folder;
        file = Open(folder.Path);
        ReadIndex();
        folder.GivenUp += Clear;
    }

    public bool Has(string key) => records.ContainsKey(key);

    /// <summary>What was drawn under this key before, or now by <paramref name="draw"/>.</summary>
    public Raster Get(string key, Func<Raster> draw)
    {
        // Two threads that miss the same key both draw and append it; the index then points to the
        // later record. A record that changed under the reader fails its checksum and counts as a
        // miss.
        if (records.TryGetValue(key, out Record? record) && Read(record) is { } known)
        {
            return known;
        }

        Raster drawn = draw();
        Write(key, drawn);
        return drawn;
    }

    public void Dispose()
    {
        folder.GivenUp -= Clear;
        lock (writing)
        {
            file.Dispose();
        }
    }

    private static SafeFileHandle Open(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            return File.OpenHandle(Path.Combine(folder, FileName), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.Read);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // A second game at the same time, or a folder that may not be written to.
            Log.Info($"Pictures are drawn for this start only: {exception.Message}");
            string path = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());
            return File.OpenHandle(path, FileMode.CreateNew, FileAccess.ReadWrite, FileShare.None, FileOptions.DeleteOnClose);
        }
    }

    private void ReadIndex()
    {
        long length = RandomAccess.GetLength(file);
        Span<byte> start = stackalloc byte[HeaderSize + LongestKey];
        // Only a sound header tells where the next record starts, so the walk ends at the first
        // bad one and everything behind it is lost. Pixels are skipped here and checked when they
        // are read.
        while (end < length)
        {
            int read = RandomAccess.Read(file, start, end);
            if (read < HeaderSize)
            {
                break;
            }

            Header header = MemoryMarshal.Read<Header>(start);
            Span<byte> key = start[HeaderSize..read];
            if (!header.IsSound || header.KeyLength > key.Length || end + header.RecordSize > length)
            {
                break;
            }

            // A key can occur twice, when its pixels were damaged and drawn again; the later
            // record wins.
            records[Encoding.UTF8.GetString(key[..header.KeyLength])] = new Record(end, header);
            end += header.RecordSize;
        }

        // Cuts off the unreadable rest, so that new records follow directly on the last sound one.
        RandomAccess.SetLength(file, end);
    }

    private Raster? Read(Record record)
    {
        Header header = record.Header;
        byte[] pixels = GC.AllocateUninitializedArray<byte>(header.PixelSize);
        // Pixels end the record: with a start of 1000, a key of 20 bytes and 2x2 pixels the record
        // has 28 + 20 + 16 = 64 bytes, and they begin at 1048.
        int read = RandomAccess.Read(file, pixels, record.Start + header.RecordSize - header.PixelSize);
        return read == pixels.Length && Pictures.Checksum.Of(pixels) == header.Checksum
            ? new Raster(header.Width, header.Height, pixels, header.Left, header.Top)
            : null;
    }

    private void Write(string key, Raster raster)
    {
        byte[] name = Encoding.UTF8.GetBytes(key);
        var header = new Header
        {
            Format = Format,
            Checksum = Pictures.Checksum.Of(raster.Pixels),
            KeyLength = name.Length,
            Width = raster.Width,
            Height = raster.Height,
            Left = raster.Left,
            Top = raster.Top,
        };
        byte[] start = new byte[HeaderSize + name.Length];
        MemoryMarshal.Write(start, header);
        name.CopyTo(start, HeaderSize);
        lock (writing)
        {
            // A thread drawing ahead may come here after Dispose; its raster is still returned by
            // Get, just not kept.
            if (file.IsClosed || name.Length > LongestKey || !folder.HasRoomFor(header.RecordSize))
            {
                return;
            }

            // A full file is emptied as a whole rather than record by record. Clear enters the
            // lock again, which the same thread may do.
            if (end + header.RecordSize > LargestFile)
            {
                Clear();
            }

            try
            {
                // Index and end change only after the write succeeded, so the next record
                // overwrites whatever a failed one left.
                folder.Disk.Write(file, [start, raster.Pixels], end);
                records[key] = new Record(end, header);
                end += header.RecordSize;
            }
            catch (IOException)
            {
                // The next start draws it again.
            }
        }
    }

    private void Clear()
    {
        lock (writing)
        {
            records.Clear();
            end = 0;
            if (!file.IsClosed)
            {
                RandomAccess.SetLength(file, 0);
            }
        }
    }

    private sealed record Record(long Start, Header Header);

    [StructLayout(LayoutKind.Sequential)]
    private struct Header
    {
        public uint Format;
        public uint Checksum;
        public int KeyLength;
        public int Width;
        public int Height;
        public int Left;
        public int Top;

        /// <summary>
        /// The limits also keep the sizes within an int: 16383 x 16383 x 4 is 1,073,610,756. Test
        /// this before using RecordSize of a header from the file.
        /// </summary>
        public readonly bool IsSound =>
            Format == RasterCache.Format && KeyLength is > 0 and <= LongestKey && Width is > 0 and < 1 << 14 && Height is > 0 and < 1 << 14;

        public readonly int PixelSize => Width * Height * 4;

        public readonly int RecordSize => HeaderSize + KeyLength + PixelSize;
    }
}
