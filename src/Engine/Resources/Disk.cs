using Microsoft.Win32.SafeHandles;

namespace Brightloom.Engine.Resources;

/// <summary>Where the player's files end up: the system's own disk, unless a <see cref="UserFolder"/> is given another.</summary>
public class Disk
{
    /// <summary>How many bytes still go into a folder. Where the system doesn't say, there may be room for anything.</summary>
    public virtual long RoomIn(string folder)
    {
        try
        {
            return new DriveInfo(folder).AvailableFreeSpace;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return long.MaxValue;
        }
    }

    public virtual void Write(SafeFileHandle file, IReadOnlyList<ReadOnlyMemory<byte>> content, long place) =>
        RandomAccess.Write(file, content, place);

    /// <summary>
    /// Replaces a file as a whole, through a crash and a power cut: whoever reads it finds the old content or the new one,
    /// never a part. With <paramref name="backup"/> the old content stays under that path.
    /// </summary>
    public void Replace(string path, ReadOnlyMemory<byte> content, string? backup = null)
    {
        string temporary = path + ".tmp";
        using (SafeFileHandle file = File.OpenHandle(temporary, FileMode.Create, FileAccess.Write))
        {
            Write(file, [content], 0);
            RandomAccess.FlushToDisk(file);
        }

        if (backup is not null && File.Exists(path))
        {
            File.Replace(temporary, path, backup);
        }
        else
        {
            File.Move(temporary, path, overwrite: true);
        }
    }
}
