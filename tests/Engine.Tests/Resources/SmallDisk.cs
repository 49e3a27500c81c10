using Brightloom.Engine.Resources;
using Microsoft.Win32.SafeHandles;

namespace Brightloom.Engine.Tests.Resources;

/// <summary>Has room for a folder of so many bytes, takes the last one of them, and refuses the next.</summary>
internal sealed class SmallDisk(string folder, long size) : Disk
{
    private const int Full = 28;
    private const int FullOnWindows = 112;

    public static UserFolder Folder(long size, out SmallDisk disk)
    {
        string path = UserFolder.Temporary().Path;
        disk = new SmallDisk(path, size);
        return new UserFolder(path, disk);
    }

    public long Used => Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Sum(SizeOf);

    /// <summary>What others write to the disk is room that the folder doesn't have.</summary>
    public long Size { get; set; } = size;

    public override long RoomIn(string path) => Math.Max(0, Size - Used);

    public override void Write(SafeFileHandle file, IReadOnlyList<ReadOnlyMemory<byte>> content, long place)
    {
        long room = RoomIn(folder) + RandomAccess.GetLength(file) - place;
        foreach (ReadOnlyMemory<byte> part in content)
        {
            int fitting = (int)Math.Min(part.Length, room);
            RandomAccess.Write(file, part.Span[..fitting], place);
            if (fitting < part.Length)
            {
                throw new IOException("No space left on device", OperatingSystem.IsWindows() ? FullOnWindows : Full);
            }

            place += fitting;
            room -= fitting;
        }
    }

    private static long SizeOf(string path)
    {
        try
        {
            return new FileInfo(path).Length;
        }
        catch (FileNotFoundException)
        {
            // The game has just put another one in its place.
            return 0;
        }
    }
}
